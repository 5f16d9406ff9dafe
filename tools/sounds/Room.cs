namespace Zyrel.Sounds;

/// <summary>The echo of a small room full of wood and cloth.</summary>
/// <param name="size">Two ears in rooms of slightly different size hear one wide room.</param>
public sealed class Room(int rate, double volume, double size = 1)
{
    private const double Softness = 0.45;
    // Chosen so that no note of the tune is much louder than its neighbours.
    private readonly Echo[] walls = [.. new[] { 23.8, 26.6, 30.4, 36.3, 44.7, 50.5, 52.9, 59.6 }.Select(ms => new Echo(size * ms, rate))];
    private readonly Echo[] corners = [.. new[] { 5.3, 1.7 }.Select(ms => new Echo(size * ms, rate))];

    public double Pass(double sample)
    {
        var echo = 0.0;
        foreach (var wall in walls)
        {
            var back = wall.Read();
            wall.Dull += (back - wall.Dull) * Softness;
            wall.Write(sample + 0.8 * wall.Dull);
            echo += back / walls.Length;
        }
        foreach (var corner in corners)
        {
            var back = corner.Read();
            var into = echo + 0.6 * back;
            corner.Write(into);
            echo = back - 0.6 * into;
        }
        return sample + volume * echo;
    }

    private sealed class Echo(double milliseconds, int rate)
    {
        private readonly double[] line = new double[(int)(milliseconds / 1000 * rate)];
        private int place;

        public double Dull;

        public double Read() => line[place];

        public void Write(double sample)
        {
            line[place] = sample;
            place = (place + 1) % line.Length;
        }
    }
}
