namespace Zyrel;

/// <summary>A part of a day of the story.</summary>
public record struct StoryTimespan : IComparable<StoryTimespan>
{
    public int day;
    public int daypart;

    public StoryTimespan(int day, int daypart) => (this.day, this.daypart) = (day, daypart);

    public static StoryTimespan Null => default;
    public readonly bool IsNull => this == default;

    public readonly int CompareTo(StoryTimespan other) => day != other.day ? day.CompareTo(other.day) : daypart.CompareTo(other.daypart);
}
