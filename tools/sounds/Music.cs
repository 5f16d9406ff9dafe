namespace Zyrel.Sounds;

/// <summary>The pieces of music, each an arrangement of the tune. Their intros and tempos stand in content/config/sounds.json too.</summary>
public static class Music
{
    private const int Part = Tune.BeatsOfPart;

    /// <summary>The journal opens: a music box that somebody has wound up only halfway.</summary>
    public static Tape[] Intro()
    {
        var band = new Band(6, 3 * Part, 76);
        band.Ring("F5 - F5 | Bb5:2 F5", -6, 1.3);
        band.Blow("Bb2+F3:6", -6, 0.5);

        band.Ring("D6:1.5 C6:0.5 Bb5 | F5:3 | D6:1.5 C6:0.5 Bb5 | G5:3 | Eb6:1.5 D6:0.5 C6 | Bb5:2 D6 | C6:2 A5 | Bb5:3", 0, 1.4);
        band.Pluck(Tune.SongBass, 0, 0.6);
        band.Pluck(Tune.SongWaltz, 0, 0.28, 0.2);

        band.Blow(Tune.WindowChords, Part, 0.8);
        band.Pluck(Tune.Window, Part, 0.7);
        band.Pluck(Tune.WindowBass, Part, 0.6);
        band.Ring("-:9 | - F5 D5 | -:9 | - F5 A5", Part, 0.6);

        band.Pluck(Tune.Song, 2 * Part, 0.8);
        band.Pluck(Tune.SongBass, 2 * Part, 0.65);
        band.Blow(Tune.SongChords, 2 * Part, 0.6);
        // The box comes in behind the strings and catches up at the end.
        band.Ring("-:3 | - C6 A5 | -:3 | - Bb5 G5 | -:3 | - F5 Bb5 | - Eb6 C6 | D6 Bb5 -", 2 * Part, 0.55);
        return band.Finish(0.7, 5500);
    }

    /// <summary>For hours beside a lamp. In a third of them nobody plays the tune, so that one is glad when it comes back.</summary>
    public static Tape[] Evening()
    {
        const int bench = Part, again = 2 * Part, window = 3 * Part, last = 4 * Part, listening = 5 * Part;
        var band = new Band(6, 6 * Part, 72);
        band.Pluck("Bb2 F3 D4 | F3:2 F4", -6, 0.6);

        band.Pluck(Tune.Song, 0, 1);
        band.Pluck(Tune.SongBass, 0, 0.7);
        band.Pluck("-:3 | - C4 A3 | -:3 | - Bb3 G3 | -:3 | -:3 | -:3 | - F3 D4", 0, 0.35, 0.3);

        band.Pluck(Tune.Bench, bench, 0.75);
        band.Pluck(Tune.BenchBass, bench, 0.55);
        band.Blow(Tune.BenchChords, bench, 0.8);
        band.Ring("-:18 | - F5 D5 | -:3", bench, 0.45);

        band.Pluck("D5 C5 Bb4 | F4:2 F4 | D5 C5 Bb4 | G4:2 Bb4 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3", again, 0.95);
        band.Pluck(Tune.SongBass, again, 0.7);
        band.Pluck("- D4 F4 | -:3 | - D4 G4 | -:2 Bb3 | - G4 - | - F4 - | - Eb4 - | - D4 F4", again, 0.35, 0.3);
        band.Blow(Tune.SongChords, again, 0.6);
        band.Ring("-:3 | - C5 F5 | -:3 | - Bb4 Eb5", again, 0.5);

        band.Blow(Tune.WindowChords, window, 1);
        band.Blow(Tune.Window, window, 1.3);
        band.Pluck(Tune.WindowBass, window, 0.65);
        band.Pluck("- Bb3 G4 | - C4 G4 | - C4 Ab4 | - D4 F4 | - Bb3 G4 | - C4 G4 | - A3 C4 | F4 -:2", window, 0.6, 0.3);
        band.Ring("-:18 | -:2 F5 | C5:3", window, 0.5);

        // The last time a note stays away, as it did in the radio, and the bell puts it in.
        band.Pluck("D5:1.5 C5:0.5 Bb4 | F4:3 | D5:1.5 C5:0.5 - | G4:3 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3", last, 0.9);
        band.Ring("-:6 | -:2 Bb4 | -:12 | - F5 -", last, 0.6);
        band.Pluck(Tune.SongBass, last, 0.7);
        band.Blow(Tune.SongChords, last, 0.35);

        // They sit and listen to the rain.
        band.Blow("Bb2+F3+D4:6 | Eb3+Bb3+G4:6 | C3+G3+Eb4:6 | F3+C4:3 | F3+A3+Eb4:3", listening, 1.4);
        band.Pluck("- F3 D4 | -:3 | - G3 Bb3 | -:3 | - G3 C4 | -:3 | - A3 C4 | -:3", listening, 0.8);
        band.Ring("-:6 | -:2 G5 | -:3 | -:6 | -:2 C5 | -:3", listening, 0.8);
        return band.Finish(0.7);
    }

    /// <summary>Low sun, a garden, and a hen who is in charge of it. Somebody whistles; the tuba tries to keep up.</summary>
    public static Tape[] Afternoon()
    {
        const string steps = "Bb2 -:2 | A2 -:2 | G2 -:2 | Eb3 -:2 | C3 -:2 | D3 -:2 | F2 -:2 | Bb2 -:2";
        const string windowSteps = "Eb3 -:2 | C3 -:2 | Ab2 -:2 | Bb2 -:2 | Eb3 -:2 | C3 -:2 | F2 -:2 | F2 G2 A2";
        var band = new Band(6, 6 * Part, 108);
        band.Puff("Bb2 - F2 | Bb2 -:2", -6, 1);
        band.Pluck("- D4+F4 D4+F4 | - D4+F4 D4+F4", -6, 0.4);
        band.Whistle("-:5 F4", -6, 0.8);

        band.Whistle(Tune.Song, 0, 1);
        band.Puff(steps, 0, 0.9);
        band.Pluck(Tune.SongWaltz, 0, 0.42);

        // The hen sits on the bench, and nobody walks down any steps.
        band.Pluck(Tune.Bench, Part, 0.75);
        band.Puff("G2 -:2 | D3 -:2 | Eb3 -:2 | D3 -:2 | C3 -:2 | F2 -:2 | Bb2 -:2 | F2 -:2", Part, 0.8);
        band.Blow(Tune.BenchChords, Part, 0.6);

        // It has heard the tune now and wants to play it as well.
        band.Whistle("D5:1.5 C5:0.5 Bb4 | -:3 | D5:1.5 C5:0.5 Bb4 | -:3 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5 D5 A4 | Bb4:2 -", 2 * Part, 1);
        band.Puff("Bb2 -:2 | F3:0.5 Eb3:0.5 D3 C3 | G2 -:2 | G3:0.5 F3:0.5 Eb3 Bb2 | C3 -:2 | D3 -:2 | F2 -:2 | Bb2 F2 Bb2", 2 * Part, 1);
        band.Pluck(Tune.SongWaltz, 2 * Part, 0.42);
        band.Knock("-:5 F5 | -:5 F5:0.5 F5:0.5 | -:11 Bb5", 2 * Part, 0.7);

        band.Pluck(Tune.Window, 3 * Part, 0.75);
        band.Ring("-:2 Bb5 | -:2 D6 | -:2 Bb5 | F5:3 | -:2 Bb5 | -:2 D6 | C6:3 | -:3", 3 * Part, 0.5);
        band.Puff(windowSteps, 3 * Part, 0.8);
        band.Pluck(Tune.WindowWaltz, 3 * Part, 0.35, 0.3);
        band.Blow(Tune.WindowChords, 3 * Part, 0.4);

        band.Whistle("D5:1.5 C5:0.5 Bb4 | F4 A4 C5 | D5:1.5 C5:0.5 Bb4 | G4 Bb4 D5 | Eb5:1.5 D5:0.5 C5 | Bb4 D5 F5 | Eb5 C5 A4 | Bb4:3", 5 * Part, 1);
        band.Pluck(Tune.Song, 5 * Part, 0.6, 0.3);
        band.Pluck(Tune.SongWaltz, 5 * Part, 0.38);
        // One wrong note at the very end, and a quick apology.
        band.Puff("Bb2 -:2 | A2 -:2 | G2 -:2 | Eb3 -:2 | C3 -:2 | D3 -:2 | F2 -:2 | B2:0.5 Bb2:1 -:1.5", 5 * Part, 1);
        band.Knock("-:17 F5 | -:3 | Bb5 -:2", 5 * Part, 0.7);
        // All get their breath back.
        band.Puff("Bb2 -:2 | F2 -:2 | G2 -:2 | Eb3 -:2 | C3 -:2 | F2 -:2 | Bb2 -:2 | F2 -:2", 4 * Part, 0.6);
        band.Pluck("- D4+F4 D4+F4 | -:3 | - D4+G4 D4+G4 | -:3 | - Eb4+G4 Eb4+G4 | -:3 | - D4+F4 D4+F4 | - F4 -", 4 * Part, 0.35);
        return band.Finish(0.45, 6000);
    }

    /// <summary>The night without the lamp: a bell buoy, a long way off, that knows the tune.</summary>
    public static Tape[] Dark()
    {
        var band = new Band(6, 4 * Part, 63);
        band.Blow("G2+D3:6", -6, 0.9);
        band.Ring("-:3 | D5:3", -6, 1.3);

        band.Blow("G2+D3+D4:6 | F#2+D3+D4:6 | Eb3+Bb3:6 | C3+G3:6", 0, 0.8);
        band.Ring("Bb4:3 | A4:3 | G4:6 | -:2 D4:4 | - G4:2 | D5:3", 0, 1.7);
        band.Pluck("-:15 | - G3 D4 | -:3 | - G3 Eb4", 0, 0.35);

        band.Pluck(Tune.DarkSong, Part, 0.55);
        band.Pluck(Tune.DarkBass, Part, 0.35);
        band.Blow(Tune.DarkChords, Part, 0.8);

        band.Blow("Eb3+G3+Bb3:6 | C3+G3+Eb4:6 | A2+Eb3+C4:6 | D3+A3+C4:3 | D3+F#3+C4:3", 2 * Part, 0.9);
        band.Ring("-:2 G5 | D5:3 | -:2 Eb5 | C5:3 | -:2 A4 | Eb5:3 | D5:3 | -:3", 2 * Part, 1.5);
        band.Pluck("Eb3:6 | C3:6 | A2:6 | D3:6", 2 * Part, 0.5);

        // She sings it in the dark, and for one bar somebody has left a light on.
        band.Whistle(Tune.DarkSong, 3 * Part, 1);
        band.Pluck("G2:3 | F#2:3 | Eb2:3 | C3:3 | A2:3 | Bb2:3 | F2:3 | Bb2:3", 3 * Part, 0.35);
        band.Blow("G3+Bb3+D4:3 | F#3+A3+D4:3 | G3+Bb3+Eb4:3 | G3+C4+Eb4:3 | A3+C4+Eb4:3 | G3+Bb3+D4:3 | F3+A3+C4:3 | Bb3+D4:3", 3 * Part, 0.7);
        return band.Finish(1.1, 3800);
    }

    /// <summary>The journal holds its breath: the tune takes its three steps down and never sits.</summary>
    public static Tape[] BookSuspense()
    {
        const string ticking = "F3 F4 F4 | F3 F4 F4 | F3 F4 F4 | F3 F4 F4 | Eb3 G4 G4 | D3 F4 F4 | C3 Eb4 Eb4 | F3 A4 -";
        var band = new Band(6, 3 * Part, 92);
        band.Knock("Bb4 F4 F4 | Bb4 F4 F4", -6, 1.6);
        band.Pluck("-:3 | F3 F4 F4", -6, 0.4, 0.2);
        for (var part = 0; part < 3; part++)
        {
            band.Knock(string.Concat(Enumerable.Repeat("Bb4 F4 F4 ", 8)), part * Part, 0.45);
            band.Pluck(ticking, part * Part, 0.5, 0.2);
        }
        band.Ring("D5:1.5 C5:0.5 - | -:3 | D5:1.5 C5:0.5 - | -:3 | Eb5:1.5 D5:0.5 C5 | -:3 | -:2 A4 | -:3", 0, 1.8);

        band.Pluck("D5:1.5 C5:0.5 - | -:3 | D5:1.5 C5:0.5 Bb4 | -:3 | Eb5:1.5 D5:0.5 C5 | D5:1.5 C5:0.5 Bb4 | C5:3 | -:3", Part, 0.6);
        band.Blow("F3+Bb3:6 | G3+Bb3:6 | Eb3+G3+C4:3 | D3+F3+Bb3:3 | Eb3+G3+C4:3 | F3+A3+Eb4:3", Part, 0.8);

        band.Blow("Bb2+F3:6 | Ab2+Eb3:6 | G2+Eb3:6 | F2+C3:6", 2 * Part, 1.1);
        band.Ring("F5 - D5 | - C5 - | Eb5 - C5 | - Ab4 - | D5 - C5 | - Bb4 - | C5:3 | -:3", 2 * Part, 1.6);
        return band.Finish(0.7, 4500);
    }

    /// <summary>The night is over and everybody is in the kitchen. All of them play.</summary>
    public static Tape[] Ending()
    {
        var band = new Band(6, 4 * Part, 72);
        OpenMorning(band);
        // One string alone, and the note that stayed away in the radio. This time it comes by itself.
        band.Pluck("D5:1.5 C5:0.5 Bb4 | F4:3 | D5:1.5 C5:0.5 - | G4:3 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3", 0, 0.8);
        band.Whistle("-:8 Bb4 | G4:3 | -:9 | - D5 F5", 0, 0.6);
        band.Pluck("-:12 | C3:3 | D3:3 | F2:3 | Bb2:3", 0, 0.6);
        band.Blow("-:12 | Eb3+G3+C4:3 | D3+F3+Bb3:3 | Eb3+F3+A3:3 | D3+F3+Bb3:3", 0, 0.7);
        Morning(band, 1, from: 1);
        band.Whistle(Tune.Song, Part, 0.8);
        band.Puff("Bb2 -:2 | A2 -:2 | G2 -:2 | Eb3 -:2 | C3 -:2 | D3 -:2 | F2 -:2 | Bb2 -:2", Part, 0.6);
        band.Ring("-:2 F5 | -:2 C6 | -:2 D6 | -:2 Bb5 | -:2 G5 | -:2 F5 | -:2 Eb5 | D5:3", Part, 0.5);
        band.Whistle("-:3 | -:3 | C6:2 Bb5 | F5:3 | -:3 | -:3 | C6:3 | -:3", 2 * Part, 0.45);
        // Up the stairs again at the end: the first time that the tune does not come down.
        band.Ring("D5:1.5 C5:0.5 Bb4 | F5:3 | D5:1.5 C5:0.5 Bb4 | G5:3 | Eb5:1.5 D5:0.5 C5 | Bb4 D5 F5 | Eb5 F5 A5 | Bb5:3", 3 * Part, 0.7);
        band.Whistle("F5:3 | F5:3 | G5:3 | G5:3 | G5:3 | F5:3 | Eb5:3 | D5:3", 3 * Part, 0.45);
        band.Puff("Bb2 - F2 | A2 -:2 | G2 - D3 | Eb3 -:2 | C3 - G2 | D3 -:2 | F2 - A2 | Bb2 -:2", 3 * Part, 0.7);
        return band.Finish(0.65, 5800);
    }

    /// <summary>The same morning, bar for bar, after all have gone to bed; the one can take over from the other anywhere.</summary>
    public static Tape[] BookClear()
    {
        var band = new Band(6, 4 * Part, 72);
        OpenMorning(band);
        Morning(band, 0.75);
        band.Ring("-:9 | -:2 Bb5 | -:9 | D5:3", 3 * Part, 0.5);
        return band.Finish(0.8, 4800);
    }

    /// <summary>Two people on a pier make ten minutes shorter: the dark song, a little too fast, with a finger on the barrel.</summary>
    public static Tape Cards()
    {
        const double beat = 60 / 150.0;
        var tape = new Tape(2 * Part * beat, 16000, isRound: true);
        Pluck(Tune.DarkSong, 0, 1);
        // Now it is the other one's turn to think.
        Pluck("D5 - Bb4 | -:2 A4 | Eb5 - Bb4 | -:2 G4 | Eb5 - C5 | -:2 D4 | F#4 A4 C5 | Bb4 G4 -", Part, 0.8);
        foreach (var from in new[] { 0, Part })
        {
            Pluck(Tune.DarkBass, from, 0.8);
            Pluck(Tune.DarkWaltz, from, 0.3);
            foreach (var note in Score.Read("-:11 F4 | -:9 | - F4 D4", from))
                tape.Add(note.Beat * beat, 0.15, time => 0.4 * Instruments.Woodblock(note.Hertz)(time));
        }
        return tape.Room(0.4).LowPass(3600).HighPass(60);

        void Pluck(string score, int from, double volume)
        {
            foreach (var note in Score.Read(score, from))
            {
                var seconds = note.Length * beat + 0.4;
                tape.Add(note.Beat * beat, seconds, time => volume * Band.Breath(note.Beat) * Instruments.String(note.Hertz)(time) * Instruments.Swell((seconds - time) / 0.4));
            }
        }
    }

    /// <summary>While the past is being rewritten the song runs backwards, every note from its echo to its beginning.</summary>
    public static Tape Backwards()
    {
        const double beat = 60 / 72.0;
        var tape = new Tape(Part * beat, 16000, isRound: true);
        foreach (var note in Score.Read(Tune.Song).Concat(Score.Read(Tune.SongBass)))
        {
            var seconds = note.Length * beat + 0.6;
            tape.Add(note.Beat * beat, seconds, time => Instruments.String(note.Hertz)(time) * Instruments.Swell((seconds - time) / 0.6));
        }
        foreach (var note in Score.Read(Tune.SongChords))
            tape.Add(note.Beat * beat, note.Length * beat + 0.4, time => 0.05 * Instruments.Harmonium(note.Hertz, note.Length * beat + 0.4)(time));
        tape.Room(0.9).LowPass(3500).HighPass(60);
        Array.Reverse(tape.Samples);
        return tape;
    }

    private static void OpenMorning(Band band)
    {
        band.Blow("Bb2+F3+D4:6", -6, 0.6);
        band.Pluck("F4 G4 A4 | Bb4:2 F4", -6, 0.7);
    }

    private static void Morning(Band band, double volume, int from = 0)
    {
        foreach (var part in new[] { 0, 1, 3 }.Where(part => part >= from))
        {
            band.Pluck(Tune.Song, part * Part, volume);
            band.Pluck(Tune.SongBass, part * Part, 0.7 * volume);
            band.Blow(Tune.SongChords, part * Part, 0.6);
        }
        band.Pluck(Tune.SongWaltz, Part, 0.3 * volume, 0.3);
        band.Pluck(Tune.Window, 2 * Part, volume);
        band.Pluck(Tune.WindowBass, 2 * Part, 0.7 * volume);
        band.Pluck(Tune.WindowWaltz, 2 * Part, 0.3 * volume, 0.3);
        band.Blow(Tune.WindowChords, 2 * Part, 0.8);
    }
}
