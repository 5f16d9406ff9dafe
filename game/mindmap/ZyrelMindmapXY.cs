namespace Zyrel;

/// <summary>A cell of the hexagonal board. Rows go down, and each is shifted half a cell to the left.</summary>
public partial record struct ZyrelMindmapXY
{
    public int x;
    public int y;

    public ZyrelMindmapXY(int x, int y) => (this.x, this.y) = (x, y);
}
