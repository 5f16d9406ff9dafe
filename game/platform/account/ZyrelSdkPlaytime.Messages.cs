namespace Zyrel;

public static partial class ZyrelSdkPlaytime
{
    private const string ByTheNotice = "根据国家新闻出版署《关于防止未成年人沉迷网络游戏的通知》规定，";
    private const string Guests = "未实名玩家的游戏体验时长15天内累计不能超过1小时，同一设备15天内不能重复体验，";
    private const string PlayedToday = "未成年玩家当日游戏体验时长累计不能超过{0}，您当前已游玩{1}，";
    private const string PlayWisely = "请合理安排游戏时间，享受健康生活";

    public const string PlaytimeMessageForceOff = $"{ByTheNotice}您的当日游戏体验已经超时，将被强制下线。{PlayWisely}。";
    public const string PlaytimeMessageTrySuggestAuth = $"{ByTheNotice}{Guests}建议您尽快完成实名认证。";
    public const string PlaytimeMessageTryBeforeLimit_Format_TryTime = ByTheNotice + Guests + "您当前已试玩{0}，建议您尽快完成实名认证。";
    public const string PlaytimeMessageTryDayLimit = $"{ByTheNotice}{Guests}您当前已达到上限时间，请您完成实名认证以继续游玩。";
    public const string PlaytimeMessageTeenBeforeLimit_Format_MaxTime_AccumuTime = ByTheNotice + PlayedToday + PlayWisely;
    public const string PlaytimeMessageTeenDayLimit_Format_MaxTime_AccumuTime = $"{ByTheNotice}{PlayedToday}将被强制下线。{PlayWisely}。";
    public const string PlaytimeMessageTeenCurfew = $"{ByTheNotice}未成年玩家当日晚22:00至次日早8:00之间无法登录游戏，您将被强制下线。{PlayWisely}。";
    public const string ForbidTeenager = $"根据国家新闻出版署规定，未成年玩家无法登录游戏，您将被强制下线。{PlayWisely}。";

    /// <summary>The rules have a page of their own, which a build that needs it has to name.</summary>
    public static string PlaytimeMessageTeenNormal => $"您好！{ByTheNotice}您的账号已纳入防沉迷系统，游戏时间将受到限制。详情请见：{RulesPage}";

    public static string RulesPage { get; set; } = "";
}
