using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>A few players around two microphones. They play an intro, a body that goes round, and let the last notes ring.</summary>
/// <remarks>Beats are counted from the body; the intro lies before 0. The first note of the body takes over from it, echo and all.</remarks>
public sealed class Band(int intro, int body, double beatsPerMinute)
{
    private const int Rate = 24000;

    /// <summary>The beats after the body in which the last notes ring over its next turn.</summary>
    public const int Outro = 3;

    private readonly Random hand = new(9);
    private readonly double beat = 60 / beatsPerMinute;
    private readonly Tape[] before = [new(intro * 60 / beatsPerMinute, Rate), new(intro * 60 / beatsPerMinute, Rate)];
    private readonly Tape[] song = [new((body + Outro) * 60 / beatsPerMinute, Rate), new((body + Outro) * 60 / beatsPerMinute, Rate)];

    public void Pluck(string score, int from, double volume, double side = -0.15) =>
        Play(score, from, volume, side, 0.5, note => String(note.Hertz, 0.85 + 0.15 * hand.NextDouble()));

    public void Ring(string score, int from, double volume, double side = 0.4) =>
        Play(score, from, 0.3 * volume, side, 0.5, note => Bell(note.Hertz));

    public void Blow(string score, int from, double volume, double side = 0.1) =>
        Play(score, from, 0.07 * volume, side, 0.4, note => Harmonium(note.Hertz, note.Length * beat + 0.4));

    public void Whistle(string score, int from, double volume, double side = 0.25) =>
        Play(score, from, 0.17 * volume, side, 0.1, note => Instruments.Whistle(note.Hertz, note.Length * beat));

    public void Puff(string score, int from, double volume, double side = -0.35) =>
        Play(score, from, 0.3 * volume, side, 0.05, note => Tuba(note.Hertz, note.Length * beat));

    /// <summary>Wood on wood, for those who have nothing else to play; the pitch says how big.</summary>
    public void Knock(string score, int from, double volume, double side = -0.5) =>
        Play(score, from, 0.35 * volume, side, 0.1, note => Woodblock(note.Hertz));

    /// <summary>Puts the room around them and cuts the tape.</summary>
    public Tape[] Finish(double room, double bright = 5000) => [Side(0, room, bright), Side(1, room, bright)];

    private Tape Side(int side, double room, double bright)
    {
        var ending = Outro * beat;
        foreach (var tape in new[] { before[side], song[side] })
            tape.Room(room, 1 + 0.09 * side).LowPass(bright).HighPass(60);
        before[side].Shape(time => Swell((intro * beat - time) / 0.1));
        song[side].Shape(time => Swell(((body + Outro) * beat - time) / (0.8 * ending)));
        return new Tape((intro + body + Outro) * beat, Rate).Add(before[side]).Add(song[side], intro * beat);
    }

    /// <summary>Nobody plays like a clock: each note comes a little late. The next one takes the finger off it.</summary>
    private void Play(string score, int from, double volume, double side, double ring, Func<Note, Func<double, double>> instrument)
    {
        foreach (var note in Score.Read(score, from))
        {
            var sound = instrument(note);
            var seconds = note.Length * beat + ring;
            var late = 0.02 * hand.NextDouble();
            var force = volume * Breath(note.Beat);
            var tape = new Tape(seconds, Rate).Add(0, seconds, time => force * sound(time) * Swell((seconds - time) / ring));
            var (sides, at) = note.Beat < 0 ? (before, note.Beat + intro) : (song, note.Beat);
            sides[0].Add(tape, at * beat + late, Min(1, 1 - side));
            sides[1].Add(tape, at * beat + late, Min(1, 1 + side));
        }
    }

    /// <summary>Nobody reads like a clock either: the first beat of a bar is leaned on, and a part grows until its middle and lets go.</summary>
    public static double Breath(double at) =>
        (at % 3 == 0 ? 1 : 0.82) * (0.8 + 0.3 * Sin(PI * ((at + Tune.BeatsOfPart) % Tune.BeatsOfPart) / Tune.BeatsOfPart));
}
