namespace Zyrel;

/// <summary>What an office would have to be told about how long children play, and what it may answer. This build tells nobody anything.</summary>
public static partial class ZyrelSdkPlaytime
{
    public enum ZyrelSdkPlaytimeOperation { Normal, OneHour, ForceOff, DayLimit, Curfew, ForceAuth, SuggestAuth, BeforeLimit }

    public delegate void PlaytimeResponseCallback(PlaytimeResponseStruct reply);

    /// <summary>Leads from anywhere back to the title.</summary>
    public static void ReturnToLoginScene() => ZyrelDataManager.Instance.LoadInitScene();

    /// <summary>A report, field by field as it is sent.</summary>
    public struct PlaytimeJsonData(int duration)
    {
        public string app_id = $"{ZyrelSdkCenter.AppID}";
        public int source = 4;
        public int platform_id = 2;
        public string? open_id;
        public string? seq_id;
        public string? access_token;

        /// <summary>The seconds played.</summary>
        public int duration = duration;
    }

    public struct PlaytimeResponseStruct
    {
        public static readonly PlaytimeResponseStruct Null = new() { code = -1 };

        public int code;
        public string? message;
        public PlaytimeResponseData data;

        public readonly bool IsNull => code == -1;
    }

    public struct PlaytimeResponseData
    {
        public string? open_id;
        public int accumu_time;
        public int max_time;

        /// <summary>A <see cref="ZyrelSdkPlaytimeOperation"/>.</summary>
        public int operation;
        public int try_time;
        public int time_node;
        public int force_exit_rest_time;
        public int force_exit_rest_end_time;
        public int ban_end_time;
        public int curfew_begin_time;
        public int curfew_end_time;
    }
}
