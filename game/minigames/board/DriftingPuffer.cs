using System.Collections;

namespace Zyrel;

/// <summary>A fish that comes by when somebody looks at a sleeping notice board for a while. It swells once a beat of the music.</summary>
public sealed class DriftingPuffer : Component
{
    private const float FirstWait = 5;
    private const float WaitBetween = 25;
    private const float Stay = 16;
    private const float FadeTime = 1;

    /// <summary>To the left, in canvas units a second.</summary>
    private const float Speed = 50;
    private const float HueSpeed = 0.1f;
    private const float Saturation = 0.2f;

    private Vector2 initPos;
    private float hue;

    /// <summary>From thin to thick and back again; one is seen at a time.</summary>
    public List<Image> frames = [];

    private CanvasGroup Group => Get<CanvasGroup>()!;

    protected override void OnCreate() => initPos = Object.Rect!.Anchored;

    protected override void OnEnable()
    {
        Group.Alpha = 0;
        Start(Visits());
    }

    private IEnumerator Visits()
    {
        yield return RoutineYields.WaitForSeconds(FirstWait);
        while (true)
        {
            Start(Drift());
            yield return RoutineYields.WaitForSeconds(WaitBetween);
        }
    }

    private IEnumerator Drift()
    {
        var beat = 60f / ZyrelSoundManager.GetLastBgmBpm();
        for (var time = 0f; time < Stay + FadeTime; time += Clock.Delta)
        {
            Object.Rect!.Anchored = initPos - new Vector2(Speed * time, 0);
            Group.Alpha = Math.Clamp(Math.Min(time, Stay + FadeTime - time) / FadeTime, 0, 1);
            hue = (hue + HueSpeed * Clock.Delta) % 1;
            for (var i = 0; i < frames.Count; i++)
            {
                frames[i].Enabled = i == (int)(time / beat * frames.Count) % frames.Count;
                frames[i].Color = Color.FromHsv(hue, Saturation, 1);
            }
            yield return null;
        }
        Group.Alpha = 0;
    }
}
