namespace Zyrel.Engine;

/// <summary>Marks the object that a painted room hangs on. The room's sheets go wherever it stands, so that rooms can lie beside and above one another.</summary>
/// <remarks>A camera sees the room as painted from <see cref="HomeView.Eye"/>, counted from this object.</remarks>
public sealed class Room : Component
{
    /// <summary>Where a thing's room has a place that counts from the middle of the stage.</summary>
    public static Vector3 ToWorld(SceneObject thing, Vector3 place) => thing.GetAbove<Room>()?.Transform.ToWorld(place) ?? place;
}
