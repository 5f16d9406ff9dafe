namespace Zyrel.Engine;

public sealed partial class Sprite
{
    /// <summary>Pixels for one canvas unit. Few steps, so that dragging the window's edge does not paint everything again and again.</summary>
    private static readonly float[] steps = [0.5f, 2 / 3f, 0.8f, 1, 1.2f, 4 / 3f, 1.6f, 2, 2.4f];

    private const double CalmSeconds = 0.3;

    private static readonly List<Sprite> loaded = [];
    private static float detail;
    private static string language = "";
    private static double calmSince;

    /// <summary>Paints all pictures again once the window, or the size that the player likes the UI, has stayed for a moment.</summary>
    internal static void FollowScreen()
    {
        var wanted = WantedDetail();
        if (wanted == detail || Scenes.IsLoading) calmSince = Clock.RealTime;
        if (wanted == detail || Clock.RealTime - calmSince < CalmSeconds) return;
        detail = wanted;
        foreach (var sprite in AllLoaded()) sprite.PaintAgain();
    }

    /// <summary>Paints signs again once the player reads another language.</summary>
    internal static void FollowLanguage()
    {
        if (language == Fonts.Language || Scenes.IsLoading) return;
        language = Fonts.Language;
        foreach (var sprite in AllLoaded())
            if (sprite.signs.Length > 0) sprite.PaintAgain();
    }

    private static Sprite[] AllLoaded()
    {
        lock (loaded) return [.. loaded];
    }

    /// <summary>Enters a picture that is being loaded, on whatever thread. The first one finds out how large the window is.</summary>
    private void Join()
    {
        lock (loaded)
        {
            if (loaded.Count == 0) (detail, language) = (StepFor(Canvas.ScaleFor(Canvas.StandardSize)), Fonts.Language);
            loaded.Add(this);
        }
    }

    private void PaintAgain()
    {
        if (!IsReady || isMissing) return;
        var scale = detail;
        Background.Run(() => Paint(Key, scale), painted =>
        {
            var (slip, texture) = painted;
            if (!IsReady || scale != detail || slip.words != Lettering.Read(slip.signs))
            {
                texture.Dispose();
                return;
            }
            Texture?.Dispose();
            Texture = texture;
        });
    }

    private static float WantedDetail()
    {
        var scale = Canvas.ScaleFor(Canvas.StandardSize);
        for (var i = 0; i < Canvas.Shown.Count; i++) scale = Math.Max(scale, Canvas.Shown[i].Scale);
        return StepFor(scale);
    }

    private static float StepFor(float scale)
    {
        foreach (var step in steps)
            if (step > scale - 0.01f) return step;
        return steps[^1];
    }
}
