namespace Zyrel;

/// <summary>Fish boxes on a trolley, from above. One place is free, and a box beside it slides in.</summary>
public sealed class MinigameUI_FuelTrolley : MinigameUI_Sliding
{
    /// <summary>Rows of one, two, three, two and one, each half a box further in.</summary>
    private static readonly TrolleyElemXY[] xyByIndex = [new(0, 2), new(-1, 1), new(1, 1), new(-2, 0), new(0, 0), new(2, 0), new(-1, -1), new(1, -1), new(0, -2)];

    private readonly record struct TrolleyElemXY(int x, int y)
    {
        public bool IsAdjacent(TrolleyElemXY other) => this != other && Math.Abs(x - other.x) <= 2 && Math.Abs(y - other.y) <= 1;
    }

    protected override string MoverKey => "space";
    protected override bool AreNeighbours(int place, int other) => xyByIndex[place].IsAdjacent(xyByIndex[other]);
}
