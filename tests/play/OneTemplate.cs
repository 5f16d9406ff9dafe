namespace Zyrel.Play;

/// <summary>Shows one template alone: on a canvas, or in the world before the usual camera.</summary>
internal sealed class OneTemplate(Template template) : ISceneSource
{
    public static void Show(string key)
    {
        Scenes.Source = new OneTemplate(Assets.Get<Template>(key));
        Scenes.Load("template");
    }

    public IPending? Prepare(string name) => null;

    public void Build(Scene scene)
    {
        template.Take();
        var eye = new SceneObject("Camera");
        eye.Transform.LocalPosition = HomeView.Eye;
        eye.Add<Camera>();
        eye.Add<FrameworkEventHandler>();
        eye.SetScene(scene);
        SceneObject? canvas = null;
        if (template.Pattern.Rect is not null && template.Get<Canvas>() is null)
        {
            canvas = new SceneObject("Canvas");
            canvas.UseRect();
            canvas.Add<Canvas>();
            canvas.SetScene(scene);
        }
        var made = template.Make(canvas);
        if (made.Get<IMinigameScreen>() is { } game && ZData.Config.minigameConfig.minigameVars.Find(row => row.asrefTemplate == template) is { } minigame)
            game.Open(minigame, rewrite: false, static (_, _) => { });
    }
}
