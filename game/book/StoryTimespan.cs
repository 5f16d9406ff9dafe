namespace Zyrel;

/// <summary>A part of a day of the story.</summary>
public partial struct StoryTimespan(int day, int daypart)
{
    public int day = day;
    public int daypart = daypart;
}
