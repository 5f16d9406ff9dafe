namespace Zyrel.Adventure;

/// <summary>Nobody comes to rest where they hide somebody, or where only a bit of their own coat would be seen.</summary>
internal static class Manners
{
    /// <summary>From one middle to the other, so that both can be seen.</summary>
    private const float Elbowroom = 0.85f;

    private static readonly List<Character> people = [];

    /// <summary>Moves a goal out from behind whoever stands before it, to the side that the walker comes from.</summary>
    public static Vector3 StepAside(Character walker, Vector3 goal)
    {
        foreach (var place in PlacesTaken(walker, goal.Y))
            if (goal.Z >= place.Z - Character.Reach && MathF.Abs(goal.X - place.X) < Elbowroom)
                goal.X = place.X + MathF.CopySign(Elbowroom, walker.Transform.Position.X - place.X);
        return goal;
    }

    /// <summary>Whether there is floor at a place, and nobody before or behind it.</summary>
    public static bool HasRoom(Character walker, Vector3 goal) =>
        MathF.Abs((WalkMap.For(walker.Radius)?.Nearest(goal) ?? goal).X - goal.X) <= Character.Reach
        && PlacesTaken(walker, goal.Y).All(place => MathF.Abs(goal.X - place.X) > Elbowroom - Character.Reach);

    /// <summary>Where the others stand on this floor. Whoever comes along with the player makes room by themselves.</summary>
    private static IEnumerable<Vector3> PlacesTaken(Character walker, float height)
    {
        Scenes.FindAll(people, withDisabled: true);
        return people.Where(person => person != walker && person.Get<Companion>() is not { Enabled: true })
            .Select(static person => person.Transform.Position).Where(place => MathF.Abs(place.Y - height) <= 1);
    }
}
