using static Zyrel.Sounds.Instruments;
using static Zyrel.Sounds.Things;

namespace Zyrel.Sounds;

/// <summary>What the journal is made of: pages, covers, cards, envelopes, string.</summary>
public static class Paper
{
    /// <summary>The scissors go in, or come back out.</summary>
    public static Tape Cut(bool opens)
    {
        var cut = new Tape(0.34);
        var strokes = opens ? new[] { 0.0, 0.11 } : [0.06];
        foreach (var at in strokes)
            cut.Add(Rustle(0.13, 70 + (int)(100 * at), 1800, 5500), at, 0.8).Add(Hit(iron, 1.25, 130, 71), at + 0.09, 0.12);
        return cut.Add(Hit(box, opens ? 1.2 : 0.9, 80, 72), 0.2, 0.25).LowPass(6500);
    }

    /// <summary>A thick page of card, in or out of the book.</summary>
    public static Tape HardPage(bool comes) => new Tape(0.62)
        .Add(Sweep(0.34, comes ? 350 : 900, comes ? 1100 : 400, 73), 0, 0.6)
        .Add(Hit(board, comes ? 1.15 : 0.95, 30, 74), 0.3, 0.8)
        .Add(Rustle(0.12, 75, 700, 2800), 0.3, 0.3);

    /// <summary>Leather over wood. It creaks once, for dignity.</summary>
    public static Tape Cover(bool opens) => opens
        ? new Tape(1.1).Add(Latch(76), 0, 0.5).Add(Sweep(0.55, 250, 800, 77), 0.12, 0.9).Add(Hit(board, 0.8, 22, 78), 0.62, 0.5).Add(Rustle(0.3, 79, 900, 3600), 0.66, 0.3)
        : new Tape(0.9).Add(Sweep(0.35, 800, 250, 80), 0, 0.9).Add(Hit(board, 0.68, 17, 81), 0.34, 0.7).Add(Latch(82), 0.4, 0.5);

    /// <summary>A card is laid down, or taken up again.</summary>
    public static Tape Card(double tune, int seed) => new Tape(0.24)
        .Add(Rustle(0.08, seed, 1100, 4200), 0, 0.5)
        .Add(Hit(box, tune, 75, seed), 0.035, 0.6)
        .LowPass(4200);

    /// <summary>A handful of cards runs along the table: up when they come, down when they go.</summary>
    public static Tape Cards(bool come, int count, int seed)
    {
        var cards = new Tape(0.3 + 0.055 * count);
        for (var i = 0; i < count; i++)
        {
            var step = come ? i : count - 1 - i;
            cards.Add(Card(0.85 + 0.09 * step, seed + i), 0.055 * i, 0.6 + 0.4 * i / count);
        }
        return cards;
    }

    public static Tape Envelope(bool opens) => opens
        ? new Tape(0.7).Add(Rustle(0.3, 83, 1000, 4600)).Add(Hit(box, 1.3, 90, 84), 0.05, 0.2).Add(Sweep(0.25, 700, 1600, 85), 0.32, 0.35)
        : new Tape(0.55).Add(Sweep(0.2, 1500, 700, 86), 0, 0.35).Add(Rustle(0.2, 87, 800, 3800), 0.14).Add(Hit(board, 1.4, 50, 88), 0.3, 0.35);

    /// <summary>A thread is pulled tight between two pins, and hums a little.</summary>
    public static Tape Thread(bool comes) => new Tape(0.8)
        .Add(Sweep(0.2, comes ? 600 : 1400, comes ? 1500 : 500, 89), 0, 0.2)
        .Add(comes ? 0.14 : 0, 0.6, time => 0.5 * Instruments.String(Score.HertzOf(comes ? "F4" : "Bb3"), 0.6)(time) * Swell((0.6 - time) / 0.35))
        .LowPass(2600);

    /// <summary>Something flat moves through air, from one pitch to another.</summary>
    public static Tape Sweep(double seconds, double from, double to, int seed)
    {
        var noise = new Random(seed);
        var (low, band) = (0.0, 0.0);
        return new Tape(seconds).Add(0, seconds, time =>
        {
            var part = time / seconds;
            var pull = 2 * Sin(PI * from * Pow(to / from, part) / 48000);
            low += pull * band;
            band += pull * (noise.NextDouble() * 2 - 1 - low - 0.9 * band);
            return band * Sin(PI * part) * Sin(PI * part);
        });
    }
}
