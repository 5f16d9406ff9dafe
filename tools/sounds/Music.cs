using static Zyrel.Sounds.Instruments;

namespace Zyrel.Sounds;

/// <summary>The pieces of music, each an arrangement of the tune.</summary>
public static class Music
{
    private const int Rate = 24000;

    /// <summary>For hours beside a lamp: four times eight bars, at 72 beats a minute.</summary>
    public static Tape Evening()
    {
        const int beats = 4 * Tune.BeatsOfPart;
        const int middle = 2 * Tune.BeatsOfPart, last = 3 * Tune.BeatsOfPart;
        var band = new Band(beats, 72);

        band.Pluck(Tune.Song, 0, 1);
        band.Pluck(Tune.SongBass, 0, 0.7);

        band.Pluck("D5 C5 Bb4 | F4:2 F4 | D5 C5 Bb4 | G4:2 Bb4 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3", Tune.BeatsOfPart, 0.95);
        band.Pluck(Tune.SongBass, Tune.BeatsOfPart, 0.7);
        band.Pluck("- D4 F4 | -:3 | - D4 G4 | -:2 Bb3 | - G4 - | - F4 - | - Eb4 - | - D4 F4", Tune.BeatsOfPart, 0.35);
        band.Blow(Tune.SongChords, Tune.BeatsOfPart, 0.6);
        band.Ring("-:3 | - C5 F5 | -:3 | - Bb4 Eb5 | -:9 | -:3", Tune.BeatsOfPart, 0.5);

        band.Blow(Tune.WindowChords, middle, 1);
        band.Blow(Tune.Window, middle, 1.3);
        band.Pluck(Tune.WindowBass, middle, 0.65);
        band.Pluck("- Bb3 G4 | - C4 G4 | - C4 Ab4 | - D4 F4 | - Bb3 G4 | - C4 G4 | - A3 C4 | F4 -:2", middle, 0.6);
        band.Ring("-:18 | -:2 F5 | C5:3", middle, 0.5);

        // The last time a note stays away, as it did in the radio, and the bell puts it in.
        band.Pluck("D5:1.5 C5:0.5 Bb4 | F4:3 | D5:1.5 C5:0.5 - | G4:3 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3", last, 0.9);
        band.Ring("-:6 | -:2 Bb4 | -:12 | - F5 -", last, 0.6);
        band.Pluck(Tune.SongBass, last, 0.7);
        band.Blow(Tune.SongChords, last, 0.35);

        return band.Tape.Room(0.7).LowPass(5000).HighPass(60);
    }

    /// <summary>A few players around one tape.</summary>
    private sealed class Band(int beats, double beatsPerMinute)
    {
        private readonly Random hand = new(9);
        private readonly double beat = 60 / beatsPerMinute;

        public Tape Tape { get; } = new(beats * 60 / beatsPerMinute, Rate, isRound: true);

        public void Pluck(string score, int from, double volume) =>
            Play(score, from, volume, note => String(note.Hertz, 0.85 + 0.15 * hand.NextDouble()));

        public void Ring(string score, int from, double volume) =>
            Play(score, from, 0.3 * volume, note => Bell(note.Hertz));

        public void Blow(string score, int from, double volume)
        {
            foreach (var note in Score.Read(score, from))
            {
                var seconds = note.Length * beat + 0.4;
                var sound = Harmonium(note.Hertz, seconds);
                Tape.Add(note.Beat * beat, seconds, time => 0.07 * volume * sound(time));
            }
        }

        /// <summary>Nobody plays like a clock: each note comes a little early or late. The next one takes the finger off it.</summary>
        private void Play(string score, int from, double volume, Func<Note, Func<double, double>> instrument)
        {
            foreach (var note in Score.Read(score, from))
            {
                var sound = instrument(note);
                var seconds = note.Length * beat + 0.5;
                var late = 0.012 * (hand.NextDouble() * 2 - 1);
                Tape.Add(note.Beat * beat + late, seconds, time => volume * sound(time) * Swell((seconds - time) / 0.5));
            }
        }
    }
}
