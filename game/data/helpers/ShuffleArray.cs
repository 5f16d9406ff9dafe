namespace Zyrel;

/// <summary>An array whose order chance decides. It shuffles the very array it was given.</summary>
public sealed class ShuffleArray<T>(T[] array)
{
    private T[] array = array;

    public int Length => array.Length;
    public T this[int index] => array[index];

    public void InitArray(T[] array) => this.array = array;
    public void Clear() => array = [];

    public T[] Get(bool reshuffle)
    {
        if (reshuffle) Shuffle();
        return array;
    }

    public void Shuffle()
    {
        for (var i = array.Length - 1; i > 0; i--)
        {
            var other = Chance.Below(i + 1);
            (array[i], array[other]) = (array[other], array[i]);
        }
    }
}
