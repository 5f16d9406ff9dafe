namespace Zyrel.Tests;

public enum Wick { Short, LongAndCurly }

public abstract class Deed;

public sealed class GiveThing : Deed
{
    public int Thing;
}

public sealed class SayThing : Deed
{
    public string Line = "";
    public Lamp? Listener;
}

public record struct Slot(int Row, int Column);

public sealed class Shade
{
    public Color Color = Color.White;
    public float Width = 3;
}

/// <summary>Has one member of every kind that a file can write.</summary>
public sealed class Lamp : Component
{
    public float Oil = 1;
    public int? Number;
    public bool Lit;
    public Wick Wick;
    public string Label = "";
    public Vector3 Flame;
    public Slot Slot;
    public Shade Shade = new();
    public List<Deed> Deeds = [];
    public Dictionary<string, int> Prices = [];
    public Sprite? Picture;
    public Sprite[] Frames = [];
    public SceneObject? Hook;
    public Lamp? Spare;
    public Event Blown = new();
    public Event<float> Filled = new();

    [Runtime] public int Uses;
    public int Refills { get; private set; }

    [Callable] public void Light() => Lit = true;
    [Callable] public void Fill(float oil) => (Oil, Refills) = (oil, Refills + 1);
    public void Smash() => Lit = false;
}

/// <summary>Needs a lamp: a file that gives none is wrong.</summary>
public sealed class Keeper : Component
{
    public Lamp Lamp;
}
