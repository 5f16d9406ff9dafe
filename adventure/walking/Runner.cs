namespace Zyrel.Adventure;

/// <summary>Runs about on the floor without being anybody: a hen, a rat.</summary>
public sealed class Runner : Component
{
    private readonly List<Vector3> way = [];

    /// <summary>In units a second.</summary>
    public float Speed = 2.5f;
    public float Radius = 0.2f;

    /// <summary>What its figure plays on the way; nothing for things that have no such clip.</summary>
    public string Clip = "";

    public bool IsRunning => way.Count > 0;

    public void RunTo(Vector3 place)
    {
        way.Clear();
        if (WalkMap.For(Radius) is { } map) map.FindPath(Transform.Position, place, way);
        else way.Add(Floor.Clamp(place with { Y = Transform.Position.Y }));
        if (Clip != "") Object.GetBelow<Figure>()?.Puppet.Play(Clip);
    }

    [Callable]
    public void Stop()
    {
        if (!IsRunning) return;
        way.Clear();
        if (Object.GetBelow<Figure>() is { } figure && Clip != "") figure.Puppet.Play(figure.Clip);
    }

    protected override void OnUpdate()
    {
        if (!IsRunning || !StateHandler.MovementIsOn) return;
        var place = Transform.Position;
        for (var left = Speed * Clock.Delta; left > 0 && IsRunning;)
        {
            var toCorner = way[0] - place;
            if (MathF.Abs(toCorner.X) > 0.05f) Object.GetBelow<Figure>()?.Puppet.Side = toCorner.X;
            var distance = toCorner.Length();
            place = distance <= left ? way[0] : place + toCorner * (left / distance);
            left -= distance;
            if (left < 0) break;
            if (way.Count == 1) Stop();
            else way.RemoveAt(0);
        }
        Transform.Position = place;
    }
}
