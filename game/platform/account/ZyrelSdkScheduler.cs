using System.Collections;

namespace Zyrel;

/// <summary>Would count how long somebody plays. Nobody starts it, and as long as <see cref="DisablePostPlaytime"/> is set it counts nothing.</summary>
public sealed class ZyrelSdkScheduler : Component
{
    public const int CheckPlaytimeIntervalSeconds = 10;
    public const int PostPlaytimeIntervalSeconds = 150;

    private static ZyrelSdkScheduler? instance;
    private readonly RoutineStub postPlaytimeRoutine = new();

    public int playtime;
    public bool isPaused;
    public bool DisablePostPlaytime = true;

    public static ZyrelSdkScheduler Instance
    {
        get
        {
            if (instance.Alive() is { } present) return present;
            var counter = new SceneObject(nameof(ZyrelSdkScheduler));
            instance = counter.Add<ZyrelSdkScheduler>();
            Scenes.Keep(counter);
            return instance;
        }
    }

    public void SetPostPlaytimeSchedule(bool enabled, bool resetPlaytime)
    {
        Log.Info($"PostPlaytimeScheduler: {enabled}");
        if (enabled) SchedulePostPlaytime(resetPlaytime);
        else ResetPostPlaytimeSchedule(resetPlaytime);
    }

    public void SchedulePostPlaytime(bool resetPlaytime)
    {
        ResetPostPlaytimeSchedule(resetPlaytime);
        postPlaytimeRoutine.Start(PostPlaytime_Routine(), this);
    }

    public void ResetPostPlaytimeSchedule(bool resetPlaytime)
    {
        postPlaytimeRoutine.Stop(this);
        if (resetPlaytime) playtime = 0;
    }

    /// <summary>Sends nothing.</summary>
    public void PostPlaytime(bool force)
    {
        if (DisablePostPlaytime) playtime = 0;
    }

    public void OnApplicationPause(bool pause)
    {
        Log.Info($"ZyrelSdkScheduler: ApplicationPause: {pause}");
        isPaused = pause;
    }

    private IEnumerator PostPlaytime_Routine()
    {
        while (true)
        {
            yield return Wait.ForReal(CheckPlaytimeIntervalSeconds);
            if (!isPaused) playtime = DisablePostPlaytime ? 0 : playtime + CheckPlaytimeIntervalSeconds;
        }
    }
}
