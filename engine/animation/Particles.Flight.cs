namespace Zyrel.Engine;

public sealed partial class Particles
{
    private const float WarmingStep = 1 / 30f;

    private Particle[] all = [];
    private float due;
    private bool isPaused;

    /// <summary>How many there are just now.</summary>
    public int Count { get; private set; }

    private void Move(float elapsed)
    {
        if (elapsed <= 0 || Count == 0 && !IsPlaying) return;
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var one = ref all[i];
            one.Age += elapsed;
            one.Velocity += Gravity * elapsed;
            one.Position += one.Velocity * elapsed;
            if (one.Age >= one.Life) one = all[--Count];
        }
        if (IsPlaying)
            for (due += Rate * elapsed; due >= 1; due--) Add((due - 1) / Rate);
        MarkMeshStale();
    }

    /// <summary>Lets one come that set out a moment ago, so that they do not fly in rows.</summary>
    private void Add(float age)
    {
        if (Count == all.Length) return;
        var way = (Direction + Chance.Between(-Spread, Spread) / 2) * MathF.PI / 180;
        var velocity = new Vector2(MathF.Cos(way), MathF.Sin(way)) * Pick(Speed);
        all[Count++] = new()
        {
            Position = Area * new Vector2(Chance.Part() - 0.5f, Chance.Part() - 0.5f) + velocity * age,
            Velocity = velocity,
            Age = age,
            Life = Pick(Life),
            Size = Pick(Size),
            Phase = Chance.Between(0, MathF.Tau),
        };
    }

    protected override void Build(Mesh mesh, Sprite sprite)
    {
        for (var i = 0; i < Count; i++)
        {
            ref readonly var one = ref all[i];
            var part = one.Age / one.Life;
            var sway = MathF.Sin(one.Age * 2.5f + one.Phase) * Sway;
            var angle = PointsAhead ? MathF.Atan2(one.Velocity.Y, one.Velocity.X) - MathF.PI / 2 : sway * 4;
            var (up, right) = (new Vector2(-MathF.Sin(angle), MathF.Cos(angle)), new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
            var size = sprite.Size / HomeView.UnitsPerMetre * one.Size * Growth.At(part);
            var (x, y) = (right * size.X / 2, up * size.Y / 2);
            var place = one.Position + new Vector2(sway, 0);

            Color32 color = ColorAt(part);
            var corners = mesh.Add(4);
            corners[0] = new() { Position = new(place - x - y, 0), UV = new(0, 0), Color = color };
            corners[1] = new() { Position = new(place - x + y, 0), UV = new(0, 1), Color = color };
            corners[2] = new() { Position = new(place + x + y, 0), UV = new(1, 1), Color = color };
            corners[3] = new() { Position = new(place + x - y, 0), UV = new(1, 0), Color = color };
        }
    }

    private Color ColorAt(float part)
    {
        if (Colors.Length < 2) return Colors.Length == 0 ? Color.White : Colors[0];
        var place = Math.Clamp(part, 0, 1) * (Colors.Length - 1);
        var from = Math.Min((int)place, Colors.Length - 2);
        return Color.Mix(Colors[from], Colors[from + 1], place - from);
    }

    private static float Pick(Vector2 range) => Chance.Between(range.X, range.Y);

    private struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Age;
        public float Life;
        public float Size;
        public float Phase;
    }
}
