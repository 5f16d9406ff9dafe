namespace Zyrel.Engine;

/// <summary>Marks the object that a painted room hangs on. The room's sheets go wherever it stands, so that rooms can lie beside and above one another.</summary>
/// <remarks>A camera sees the room as painted from <see cref="HomeView.Eye"/>, counted from this object.</remarks>
public sealed class Room : Component;
