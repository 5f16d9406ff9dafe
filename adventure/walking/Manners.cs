namespace Zyrel.Adventure;

/// <summary>Nobody comes to rest behind somebody, where only a bit of coat would be seen.</summary>
internal static class Manners
{
    /// <summary>From one middle to the other, so that both can be seen.</summary>
    private const float Elbowroom = 0.85f;

    private static readonly List<Character> people = [];

    /// <summary>Moves a goal out from behind whoever stands before it, to the side that the walker comes from.</summary>
    public static Vector3 StepAside(Character walker, Vector3 goal)
    {
        Scenes.FindAll(people, withDisabled: true);
        foreach (var person in people)
        {
            var place = person.Transform.Position;
            if (person == walker || MathF.Abs(place.Y - goal.Y) > 1 || goal.Z < place.Z - Character.Reach || MathF.Abs(goal.X - place.X) >= Elbowroom) continue;
            goal.X = place.X + MathF.CopySign(Elbowroom, walker.Transform.Position.X - place.X);
        }
        return goal;
    }
}
