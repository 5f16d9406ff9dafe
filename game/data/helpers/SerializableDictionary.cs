using System.Text.Json.Serialization;

namespace Zyrel;

/// <summary>A dictionary that can be part of a saved record: in the file it is a list of keys and one of values.</summary>
public sealed class SerializableDictionary<TKey, TValue> : IJsonOnSerializing, IJsonOnSerialized, IJsonOnDeserialized where TKey : notnull
{
    /// <summary>Filled only while a file is written or read.</summary>
    public List<TKey> keyList = [];
    public List<TValue> valueList = [];

    private readonly Dictionary<TKey, TValue> dictionary = [];

    public TValue? this[TKey key]
    {
        get => dictionary.GetValueOrDefault(key);
        set => dictionary[key] = value!;
    }

    void IJsonOnSerializing.OnSerializing() => (keyList, valueList) = ([.. dictionary.Keys], [.. dictionary.Values]);
    void IJsonOnSerialized.OnSerialized() => DropLists();

    void IJsonOnDeserialized.OnDeserialized()
    {
        foreach (var (key, value) in keyList.Zip(valueList)) dictionary[key] = value;
        DropLists();
    }

    private void DropLists() => (keyList, valueList) = ([], []);
}
