namespace Zyrel;

/// <summary>The names of the achievements.</summary>
public static class ZyrelAchievementAccess
{
    public const string FirstStage = "first_stage";
    public const string Quest2 = "quest_2";
    public const string Quest4 = "quest_4";
    public const string Quest7 = "quest_7";
    public const string Quest10 = "quest_10";
    public const string FinAwake = "fin_awake";
    public const string FinAsleep = "fin_asleep";
    public const string Mindmap1 = "mindmap_1";
    public const string Mindmap4 = "mindmap_4";
    public const string Mindmap8 = "mindmap_8";
    public const string Memories1 = "memories_1";
    public const string MemoriesDunvey = "memories_dunvey";
    public const string MemoriesQuarl = "memories_quarl";
    public const string MemoriesPellrow = "memories_pellrow";
    public const string MemoriesTavenne = "memories_tavenne";
    public const string GeoNote1 = "geonote_1";
    public const string GeoNoteAll = "geonote_all";
    public const string AllSpecialNpcs = "npcs_special";
    public const string Platinum = "platinum";
}
