using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Zyrel.Engine;

/// <summary>Turns plain records into files and back: one line of JSON with their public fields, in the order of the code.</summary>
/// <remarks>The system's own serializer writes code for each record and field first, which players would wait for at every start.</remarks>
public static partial class Records
{
    private static readonly JsonWriterOptions form = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly ConcurrentDictionary<Type, RecordField[]> known = new();

    public static byte[] Write(object record)
    {
        var text = new ArrayBufferWriter<byte>(4096);
        using (var writer = new Utf8JsonWriter(text, form)) Write(writer, record);
        return text.WrittenSpan.ToArray();
    }

    /// <summary>What the text does not mention stays as a new record has it. What only another version of the game knows is left out.</summary>
    /// <exception cref="JsonException">Somebody else wrote this, or it was damaged.</exception>
    public static T Read<T>(byte[] text) where T : class
    {
        var isSealed = CheckSeal(text);
        var reader = new Utf8JsonReader(text);
        try
        {
            reader.Read();
            var record = Read(ref reader, typeof(T), isSealed) ?? throw new JsonException("there is no record in it");
            reader.Read();
            return (T)record;
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException)
        {
            throw new JsonException($"a value is of another kind ({error.Message})", error);
        }
    }

    /// <summary>A copy that shares nothing with the original.</summary>
    public static T Copy<T>(T record) where T : class => Read<T>(Write(record));

    private static RecordField[] FieldsOf(Type type) => known.GetOrAdd(type, static type =>
    {
        // What a record has in common with others comes first.
        RecordField[] fields = [.. type.GetFields().Where(static field => !field.IsStatic).OrderBy(field => field.DeclaringType == type).Select(static field => new RecordField(field))];
        // A date or a dictionary would be lost without a word.
        return fields.Length > 0 ? fields : throw new NotSupportedException($"{type} has no public fields, so it cannot be saved");
    });

    private static void Write(Utf8JsonWriter writer, object value)
    {
        switch (value)
        {
            case string text: writer.WriteStringValue(text); break;
            case bool yes: writer.WriteBooleanValue(yes); break;
            case int number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            case float number: writer.WriteNumberValue(number); break;
            case Enum choice: writer.WriteNumberValue(Convert.ToInt64(choice)); break;
            case IList list:
                writer.WriteStartArray();
                foreach (var entry in list) Write(writer, entry ?? "");
                writer.WriteEndArray();
                break;
            default:
                WriteRecord(writer, value);
                break;
        }
    }

    private static void WriteRecord(Utf8JsonWriter writer, object record)
    {
        (record as IJsonOnSerializing)?.OnSerializing();
        writer.WriteStartObject();
        foreach (var field in FieldsOf(record.GetType()))
        {
            writer.WritePropertyName(field.Name);
            // The one thing that may be missing in a record is a text.
            Write(writer, field.Info.GetValue(record) ?? "");
        }
        writer.WriteEndObject();
        (record as IJsonOnSerialized)?.OnSerialized();
    }
}
