using System.Collections;

namespace Zyrel.Adventure;

/// <summary>Something that scripts can slide from place to place.</summary>
public sealed class Moveable : Component
{
    private Routine? movement;

    private Vector3 goal;

    public bool IsTranslating => movement is { IsRunning: true };

    /// <summary>Where it will be when it has come to rest.</summary>
    public Vector3 Destination => IsTranslating ? goal : Transform.Position;

    /// <summary>Moves to a place in the world; a movement under way ends where it is.</summary>
    public Routine MoveTo(Vector3 place, float seconds, Curve? ease = null)
    {
        EndMovement();
        Get<Character>()?.Stay();
        goal = place;
        return movement = Start(Slide(place, seconds, ease ?? Eases.Smooth));
    }

    public void EndMovement() => Stop(movement);

    private IEnumerator Slide(Vector3 to, float seconds, Curve ease)
    {
        var from = Transform.Position;
        for (var age = Clock.Delta; age < seconds; age += Clock.Delta)
        {
            Transform.Position = Vector3.Lerp(from, to, ease.At(age / seconds));
            yield return null;
        }
        Transform.Position = to;
    }
}
