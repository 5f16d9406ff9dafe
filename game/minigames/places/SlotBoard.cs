namespace Zyrel;

/// <summary>Places that stay, and pieces that change them. Each piece begins at the place that its author gave it.</summary>
public sealed class SlotBoard
{
    public const float MoveTime = 0.2f;

    private readonly Component host;
    private readonly List<Vector2> places;
    private List<MinigameUIElement> order;
    private int sliding;

    public SlotBoard(Component host, IEnumerable<MinigameUIElement> pieces)
    {
        (this.host, order) = (host, [.. pieces]);
        places = [.. order.Select(static piece => piece.GetAnchoredPosition())];
        foreach (var twins in order.GroupBy(static piece => piece.key).Where(static twins => twins.Count() > 1))
            Log.Error($"MinigameUIElement key conflict: {twins.Key}", host);
    }

    /// <summary>Which piece lies where.</summary>
    public IReadOnlyList<MinigameUIElement> Order => order;

    /// <summary>The same in words.</summary>
    public string State => string.Join('/', order.Select(static piece => piece.key));

    public bool IsMoving => sliding > 0;

    public int PlaceOf(MinigameUIElement piece) => order.IndexOf(piece);
    public Vector2 PositionOf(MinigameUIElement piece) => places[PlaceOf(piece)];
    public MinigameUIElement? Find(string key) => order.Find(piece => piece.key == key);

    /// <summary>Puts the pieces as a state says. One that does not name each of them once changes nothing.</summary>
    public bool TryArrange(string state)
    {
        var keys = state.Split('/');
        var wanted = keys.Select(Find).OfType<MinigameUIElement>().Distinct().ToList();
        if (keys.Length != order.Count || wanted.Count != order.Count) return false;
        Arrange(wanted, atOnce: true);
        return true;
    }

    public void Arrange(IReadOnlyList<MinigameUIElement> wanted, bool atOnce = false)
    {
        for (var place = 0; place < places.Count; place++)
            if (wanted[place] != order[place]) Slide(wanted[place].rectTransform, places[place] - PositionOf(wanted[place]), atOnce ? 0 : MoveTime);
        order = [.. wanted];
    }

    /// <summary>Adds to where the piece is: it may bob on its way, and be sent on before it has arrived.</summary>
    private void Slide(Rectangle piece, Vector2 way, float time)
    {
        var done = 0f;
        sliding++;
        host.Start(ZyrelTweenHelper.Tween(time, ZyrelAnimationCurves.EaseInOut, part =>
        {
            piece.Anchored += way * (part - done);
            done = part;
        }, () => sliding--));
    }
}
