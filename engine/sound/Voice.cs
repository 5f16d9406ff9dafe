namespace Zyrel.Engine;

/// <summary>One playing of one clip. The game says how it should sound, the mixer how far it has come.</summary>
/// <remarks>
/// A free voice is taken by the game and, once playing, belongs to the audio thread until that calls it over.
/// So neither ever waits for the other.
/// </remarks>
internal sealed class Voice
{
    public const long AtOnce = -1;
    public const long Never = long.MaxValue;

    private volatile VoiceState state;
    private float left, right;
    private bool hasBegun;

    public VoiceState State
    {
        get => state;
        set => state = value;
    }

    public bool IsSounding => state is VoiceState.Waiting or VoiceState.Playing && !IsEnding;

    public AudioSource? Source;
    public SoundClip? Clip;
    public Recording Recording = Recording.Nothing;
    public MixerGroup Group = null!;

    /// <summary>Volume of this playing alone, beside that of its source.</summary>
    public float Volume;
    public float Left, Right;

    /// <summary>Samples of the recording for one of the mix.</summary>
    public double Pace;
    public bool Loops, IsHeld, IsEnding;

    /// <summary>Where it starts and stops, counted in samples of the mix.</summary>
    public long Begin, End;

    /// <summary>The sample of the recording that comes next.</summary>
    public double Position;

    public void Plan(long begin, long end, double position)
    {
        (Begin, End, Position) = (begin, end, position);
        IsHeld = IsEnding = hasBegun = false;
    }

    /// <summary>Adds the next block, which begins at sample <paramref name="now"/> of the mix. On the audio thread.</summary>
    public void Mix(long now)
    {
        if (Begin >= now + Mixer.Block && !IsEnding) return;
        if (!hasBegun) Enter(now);
        if (IsHeld && !IsEnding && left == 0 && right == 0) return;

        // Exact starts and ends are hard cuts, so that one part can take over from another without a seam.
        var from = (int)Math.Clamp(Begin - now, 0, Mixer.Block);
        var to = (int)Math.Clamp(End - now, from, Mixer.Block);
        var isQuiet = IsHeld || IsEnding;
        var leftStep = (isQuiet ? -left : Mixer.Glide(left, Left)) / Mixer.Block;
        var rightStep = (isQuiet ? -right : Mixer.Glide(right, Right)) / Mixer.Block;
        var sum = Group.Take();
        var isOver = Recording.Length == 0;
        for (var i = from; i < to && !isOver; i++)
        {
            left += leftStep;
            right += rightStep;
            var sample = SampleAt(0);
            sum[2 * i] += left * sample;
            sum[2 * i + 1] += right * (Recording.Channels == 1 ? sample : SampleAt(1));
            Position += Pace;
            if (Position < Recording.Length) continue;
            if (Loops) Position %= Recording.Length;
            else isOver = true;
        }
        if (isQuiet) left = right = 0;
        if (isOver || IsEnding || End <= now + Mixer.Block) state = VoiceState.Over;
    }

    private void Enter(long now)
    {
        hasBegun = true;
        // Late for an exact start: joins in where it would be by now.
        if (Begin != AtOnce) Position += Math.Max(0, now - Begin) * Pace;
        // Whatever starts in the middle of a sound would click, and every loop is such a middle.
        var fadesIn = Begin == AtOnce && (Position > 0 || Loops) || IsHeld || IsEnding;
        (left, right) = fadesIn ? (0, 0) : (Left, Right);
    }

    /// <summary>The sound between the samples, on a smooth curve through the four nearest.</summary>
    private float SampleAt(int channel)
    {
        var index = (int)Position;
        var part = (float)(Position - index);
        var here = Read(index, channel);
        if (part == 0) return here;
        var (before, next, after) = (Read(index - 1, channel), Read(index + 1, channel), Read(index + 2, channel));
        var slope = 0.5f * (next - before);
        var bend = before - 2.5f * here + 2 * next - 0.5f * after;
        var twist = 0.5f * (after - before) + 1.5f * (here - next);
        return ((twist * part + bend) * part + slope) * part + here;
    }

    private float Read(int index, int channel)
    {
        var length = Recording.Length;
        if ((uint)index >= (uint)length)
        {
            if (!Loops) return 0;
            index = index < 0 ? index + length : index % length;
        }
        return Recording.Samples[index * Recording.Channels + channel] * (1 / 32768f);
    }
}

/// <summary>Waiting voices still belong to the game, playing ones to the audio thread.</summary>
internal enum VoiceState { Free, Waiting, Playing, Over }
