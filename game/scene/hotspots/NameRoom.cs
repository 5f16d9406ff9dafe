namespace Zyrel;

/// <summary>What names of things may not cover: the faces of everybody, the open hint, and the markers and names that hang there already.</summary>
internal static class NameRoom
{
    /// <summary>From the neck to the nose, and from there to the edge of a face, in units of the world.</summary>
    private const float NoseHeight = 0.2f;
    private const float FaceRadius = 0.24f;

    /// <summary>Where the nose of somebody without a figure would be.</summary>
    private const float PlainHeight = 1.6f;

    private static readonly List<Character> people = [];
    private static readonly List<(HotspotSensorUI Marker, Area Area)> taken = [];

    /// <summary>Looks anew where the faces are, and forgets the names of the last frame.</summary>
    public static void Clear()
    {
        taken.Clear();
        Scenes.FindAll(people, withDisabled: true);
    }

    public static void Take(HotspotSensorUI marker, Area area) => taken.Add((marker, area));

    /// <summary>Whether a marker may write its name here.</summary>
    public static bool IsFree(HotspotSensorUI marker, Area area, Canvas canvas)
    {
        if (IsTaken(marker, area)) return false;
        if (StageUI.Current?.HintAt(area, canvas) is not null) return false;
        foreach (var person in people)
            if (!FaceOf(person, canvas.Root.ReferenceSize).Intersect(area).IsEmpty) return false;
        return true;
    }

    /// <summary>Whether another marker or its name hangs here. A marker may look for its place twice in a frame, and is not in its own way.</summary>
    public static bool IsTaken(HotspotSensorUI marker, Area area)
    {
        foreach (var (other, place) in taken)
            if (other != marker && !place.Intersect(area).IsEmpty) return true;
        return false;
    }

    private static Area FaceOf(Character person, Vector2 canvasSize)
    {
        var neck = Gaze.HeadOf(person.Object);
        var nose = neck + new Vector3(0, neck == person.Transform.Position ? PlainHeight : NoseHeight, 0);
        var place = AttachPoint.WorldToCanvasPoint(nose, canvasSize);
        var radius = AttachPoint.WorldToCanvasPoint(nose + new Vector3(0, FaceRadius, 0), canvasSize).Y - place.Y;
        return new(place - new Vector2(radius), new Vector2(2 * radius));
    }
}
