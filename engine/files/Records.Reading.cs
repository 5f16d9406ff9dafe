using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zyrel.Engine;

public static partial class Records
{
    /// <summary>Reads what begins here; null only where the text says so, which nobody who reads a record has to expect in it.</summary>
    private static object? Read(ref Utf8JsonReader reader, Type type, bool isSealed)
    {
        if (reader.TokenType == JsonTokenType.Null && !type.IsValueType) return null;
        if (type == typeof(string)) return reader.GetString();
        if (type == typeof(bool)) return reader.GetBoolean();
        if (type == typeof(int)) return reader.GetInt32();
        if (type == typeof(long)) return reader.GetInt64();
        if (type == typeof(float)) return reader.GetSingle();
        if (type.IsEnum) return Enum.ToObject(type, reader.GetInt64());
        return type.IsAssignableTo(typeof(IList)) ? ReadList(ref reader, type, isSealed) : ReadRecord(ref reader, type, isSealed);
    }

    private static IList ReadList(ref Utf8JsonReader reader, Type type, bool isSealed)
    {
        Expect(reader, JsonTokenType.StartArray);
        var kind = type.GetElementType() ?? type.GetGenericArguments()[0];
        var entries = new ArrayList();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            if (Read(ref reader, kind, isSealed) is { } entry) entries.Add(entry);
        if (type.IsArray) return entries.ToArray(kind);
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var entry in entries) list.Add(entry);
        return list;
    }

    private static object ReadRecord(ref Utf8JsonReader reader, Type type, bool isSealed)
    {
        Expect(reader, JsonTokenType.StartObject);
        var record = Activator.CreateInstance(type)!;
        var fields = FieldsOf(type);
        var missing = Array.FindAll(fields, static field => field.IsRequired).ToList();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString();
            if (Array.Find(fields, field => field.Name == name) is not { } field)
            {
                // It may have been another key before a letter of it was damaged. Only a seal tells.
                if (!isSealed) throw new JsonException($"{type.Name} has no \"{name}\"");
                reader.Skip();
                continue;
            }
            reader.Read();
            missing.Remove(field);
            if (Read(ref reader, field.Info.FieldType, isSealed) is { } value) field.Info.SetValue(record, value);
        }
        if (missing is [var first, ..]) throw new JsonException($"{type.Name} lacks \"{first.Name}\"");
        (record as IJsonOnDeserialized)?.OnDeserialized();
        return record;
    }

    private static void Expect(in Utf8JsonReader reader, JsonTokenType beginning)
    {
        if (reader.TokenType != beginning) throw new JsonException($"expected {beginning}, not {reader.TokenType}");
    }

    private sealed class RecordField(FieldInfo info)
    {
        public FieldInfo Info => info;
        public string Name { get; } = info.Name;
        public bool IsRequired { get; } = info.IsDefined(typeof(JsonRequiredAttribute));
    }
}
