using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>What comes out of boxes: a radio on a boat, a player that knows three songs, a cabinet that hums to itself.</summary>
public static class Boxes
{
    private const int Rate = 16000;

    /// <summary>Somebody is sawing wood on channel sixteen. One can steer by it, so it never stops for long.</summary>
    public static Tape Saw()
    {
        const double length = 16;
        var saw = new Tape(length, Rate, isRound: true);
        foreach (var (at, size) in new[] { (0.3, 1.0), (4.2, 0.85), (8.1, 1.1), (12.2, 0.9) })
        {
            // In through the nose, with teeth; out through the lips.
            saw.Add(Tape.Noise(1.8, 200 + (int)at, Rate).Band(180, 900).Shape(time =>
                size * Swell(time / 0.6) * Swell((1.8 - time) / 0.3) * (0.5 + 0.5 * Sin(2 * PI * (27 - 4 * time) * time))), at);
            saw.Add(Tape.Noise(1.4, 210 + (int)at, Rate).Band(500, 1500).Shape(time => 0.2 * size * Swell(time / 0.2) * Swell((1.4 - time) / 1.1)), at + 2.1);
        }
        return OnAir(saw, 220);
    }

    /// <summary>Weather, weather, and weather with music, from very far away.</summary>
    public static Tape WeatherReport()
    {
        const double beat = 0.75;
        var air = new Tape(Tune.BeatsOfPart * beat, Rate, isRound: true);
        foreach (var note in Sounds.Score.Read(Tune.Song))
            air.Add(note.Beat * beat, note.Length * beat, time =>
                0.2 * Harmonium(note.Hertz, note.Length * beat)(time) * (0.6 + 0.4 * Sin(2 * PI * (note.Beat * beat + time) / 6)));
        return OnAir(air, 230);
    }

    /// <summary>All the boats listen on channel sixteen. One of them has a cold, and is sorry.</summary>
    public static Tape Listening()
    {
        const double length = 14;
        var air = new Tape(length, Rate, isRound: true);
        foreach (var (at, hertz) in new[] { (1.2, 620.0), (5.9, 540.0), (10.4, 620.0) })
            air.Add(at, 2.4, time => 0.12 * Bell(hertz)(time) * Swell((2.4 - time) / 1.2));
        air.Add(Voices.Cough(), 7.6, 0.3).Add(Voices.Cough(), 8.05, 0.2);
        return OnAir(air, 240);
    }

    /// <summary>Two seconds of a tape that is in a hurry. It still knows the tune.</summary>
    public static Tape Winding()
    {
        const double beat = 0.055;
        var tape = new Tape(2, Rate);
        foreach (var note in Sounds.Score.Read(Tune.Song))
            if (note.Beat * beat < 1.9)
                tape.Add(note.Beat * beat, Min(note.Length * beat, 2 - note.Beat * beat), time => 0.5 * Swell(time / 0.008) * Sin(8 * PI * note.Hertz * time) * Swell((note.Length * beat - time) / 0.01));
        return tape.Add(Tape.Noise(2, 241, Rate).Band(700, 3000), volume: 0.12).Shape(time => Swell(time / 0.15) * Swell((2 - time) / 0.12)).LowPass(3200);
    }

    /// <summary>The cabinet plays to itself until somebody comes. It has learnt the song from Quarl, and the bass from nobody.</summary>
    public static Tape Cabinet()
    {
        const double beat = 0.34;
        var loop = new Tape(2 * Tune.BeatsOfPart * beat, Rate, isRound: true);
        Play(Tune.Song + " | " + Tune.Window, 1, 1);
        Play(Tune.SongBass + " | " + Tune.WindowBass, 2, 0.8);
        // It is a machine, and on.
        loop.Add(0, 2 * Tune.BeatsOfPart * beat, time => 0.025 * Sin(2 * PI * 100 * time) + 0.015 * Sin(2 * PI * 200 * time));
        return loop.LowPass(2600);

        void Play(string score, double higher, double volume)
        {
            foreach (var note in Sounds.Score.Read(score))
            {
                var seconds = Min(note.Length, 1.5) * beat;
                loop.Add(note.Beat * beat, seconds, time =>
                    volume * (Sin(2 * PI * higher * note.Hertz * time) + Sin(6 * PI * higher * note.Hertz * time) / 4) * Swell(time / 0.004) * Exp(-time * 4) * Swell((seconds - time) / 0.03));
            }
        }
    }

    /// <summary>The first song is about leaving.</summary>
    public static Tape[] Leaving()
    {
        var band = new Band(6, 2 * Tune.BeatsOfPart, 84);
        band.Blow("G2+D3+Bb3:6", -6, 0.8);
        band.Whistle(Tune.Bench, 0, 1);
        band.Pluck(Tune.BenchBass, 0, 0.6);
        band.Blow(Tune.BenchChords, 0, 0.8);
        band.Pluck(Tune.Bench, Tune.BeatsOfPart, 0.8);
        band.Pluck(Tune.BenchBass, Tune.BeatsOfPart, 0.6);
        band.Blow(Tune.BenchChords, Tune.BeatsOfPart, 0.6);
        return band.Finish(0.3, 2800);
    }

    /// <summary>The second one is about leaving too, but later.</summary>
    public static Tape[] LeavingLater()
    {
        var band = new Band(6, 2 * Tune.BeatsOfPart, 116);
        band.Puff("G2 - D2 | G2 - D2", -6, 0.9);
        foreach (var part in new[] { 0, Tune.BeatsOfPart })
        {
            band.Pluck(Tune.DarkSong, part, 0.9);
            band.Puff("G2 -:2 | F#2 -:2 | Eb2 -:2 | C3 -:2 | A2 -:2 | Bb2 -:2 | D3 -:2 | G2 D2 G2", part, 0.9);
            band.Pluck(Tune.DarkWaltz, part, 0.4, 0.3);
        }
        band.Whistle(Tune.DarkSong, Tune.BeatsOfPart, 0.7);
        return band.Finish(0.3, 2800);
    }

    /// <summary>The one that gets asked for. It is about soup, and somebody has brought a spoon.</summary>
    public static Tape[] Soup()
    {
        const string soup = "Bb4 Bb4 D5 | C5 A4 F4 | Bb4 Bb4 D5 | C5:3 | D5 D5 F5 | Eb5 C5 A4 | Bb4 C5 A4 | Bb4:2 -";
        var band = new Band(6, 2 * Tune.BeatsOfPart, 144);
        band.Puff("Bb2 - F2 | Bb2 - F2", -6, 1);
        foreach (var part in new[] { 0, Tune.BeatsOfPart })
        {
            band.Whistle(soup, part, 1);
            band.Puff("Bb2 -:2 | F2 -:2 | Bb2 -:2 | F2 G2 A2 | Bb2 -:2 | F2 -:2 | F2 -:2 | Bb2 F2 Bb2", part, 1);
            band.Pluck("- D4+F4 D4+F4 | - C4+Eb4 C4+Eb4 | - D4+F4 D4+F4 | - C4+Eb4 C4+Eb4 | - D4+F4 D4+F4 | - Eb4+A4 Eb4+A4 | - Eb4+A4 Eb4+A4 | - D4+F4 -", part, 0.4, 0.3);
            band.Knock("-:21 | - F5 Bb5", part, 0.7);
        }
        band.Pluck(soup, Tune.BeatsOfPart, 0.6, 0.3);
        return band.Finish(0.3, 2800);
    }

    /// <summary>A small loudspeaker, and the air between two islands.</summary>
    private static Tape OnAir(Tape tape, int seed)
    {
        var seconds = (double)tape.Samples.Length / tape.Rate;
        return tape.Add(Tape.Noise(seconds, seed, tape.Rate, isRound: true), volume: 0.03).Band(300, 2400);
    }
}
