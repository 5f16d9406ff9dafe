namespace Zyrel.Sounds;

/// <summary>The one song of Quarl's first radio. All music of the game is made of it.</summary>
/// <remarks>Three steps down, and sit. In B flat, because that is what the radio hums in; three beats to the bar.</remarks>
public static class Tune
{
    public const int BeatsOfPart = 24;

    /// <summary>The song proper: down the stairs, further down, and home.</summary>
    public const string Song =
        "D5:1.5 C5:0.5 Bb4 | F4:3 | D5:1.5 C5:0.5 Bb4 | G4:3 | Eb5:1.5 D5:0.5 C5 | Bb4:2 D5 | C5:2 A4 | Bb4:3";
    public const string SongBass = "Bb2:3 | A2:3 | G2:3 | Eb3:3 | C3:3 | D3:3 | F2:3 | Bb2:3";
    public const string SongChords =
        "D3+F3+Bb3:3 | C3+F3+A3:3 | D3+G3+Bb3:3 | Eb3+G3+Bb3:3 | Eb3+G3+C4:3 | D3+F3+Bb3:3 | Eb3+F3+A3:3 | D3+F3+Bb3:3";

    /// <summary>The look out of the window in the middle.</summary>
    public const string Window = "G4:2 Bb4 | Eb5:2 D5 | C5:2 Bb4 | F4:3 | G4:2 Bb4 | C5:2 D5 | C5:3 | -:3";
    public const string WindowBass = "Eb3:3 | C3:3 | Ab2:3 | Bb2:3 | Eb3:3 | C3:3 | F2:3 | F2:3";
    public const string WindowChords =
        "Eb3+G3+Bb3:3 | Eb3+G3+C4:3 | Eb3+Ab3+C4:3 | D3+F3+Bb3:3 | Eb3+G3+Bb3:3 | Eb3+G3+C4:3 | F3+A3+C4:3 | Eb3+F3+A3:3";

    /// <summary>The bench before the door: for once nobody walks down any steps.</summary>
    public const string Bench = "Bb4:2 G4 | A4:3 | G4:2 Eb4 | F4:3 | Eb4 G4 C5 | A4:2 F4 | D4:3 | -:3";
    public const string BenchBass = "G2:3 | D3:3 | Eb3:3 | D3:3 | C3:3 | F2:3 | Bb2:3 | F2:3";
    public const string BenchChords =
        "D3+G3+Bb3:3 | D3+F3+A3:3 | Eb3+G3+Bb3:3 | D3+F3+Bb3:3 | Eb3+G3+C4:3 | C3+F3+A3:3 | D3+F3+Bb3:3 | Eb3+F3+A3:3";

    /// <summary>What a left hand plays beside a bass, when the tune is a waltz.</summary>
    public const string SongWaltz =
        "- D4+F4 D4+F4 | - C4+F4 C4+F4 | - D4+G4 D4+G4 | - Eb4+G4 Eb4+G4 | - Eb4+G4 Eb4+G4 | - D4+F4 D4+F4 | - Eb4+A4 Eb4+A4 | - D4+F4 -";
    public const string WindowWaltz =
        "- Eb4+G4 Eb4+G4 | - Eb4+G4 Eb4+G4 | - Eb4+Ab4 Eb4+Ab4 | - D4+F4 D4+F4 | - Eb4+G4 Eb4+G4 | - Eb4+G4 Eb4+G4 | - C4+F4 C4+F4 | - Eb4+A4 -";

    /// <summary>The song on the dark side of the house: the same steps down, in G minor.</summary>
    public const string DarkSong =
        "Bb4:1.5 A4:0.5 G4 | D4:3 | Bb4:1.5 A4:0.5 G4 | Eb4:3 | C5:1.5 Bb4:0.5 A4 | G4:2 Bb4 | A4:2 F#4 | G4:3";
    public const string DarkBass = "G2:3 | F#2:3 | Eb2:3 | C3:3 | A2:3 | Bb2:3 | D3:3 | G2:3";
    public const string DarkWaltz =
        "- Bb3+D4 Bb3+D4 | - A3+D4 A3+D4 | - Bb3+Eb4 Bb3+Eb4 | - G3+Eb4 G3+Eb4 | - C4+Eb4 C4+Eb4 | - Bb3+D4 Bb3+D4 | - A3+C4 A3+C4 | - Bb3+D4 -";
    public const string DarkChords =
        "G3+Bb3+D4:3 | F#3+A3+D4:3 | G3+Bb3+Eb4:3 | G3+C4+Eb4:3 | A3+C4+Eb4:3 | G3+Bb3+D4:3 | F#3+A3+C4:3 | G3+Bb3+D4:3";
}
