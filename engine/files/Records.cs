using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Zyrel.Engine;

/// <summary>Turns plain records into files and back: one line of JSON with their public fields, in the order of the code.</summary>
public static class Records
{
    private static readonly JsonSerializerOptions form = new()
    {
        IncludeFields = true,
        // A key that nobody knows was another one before a letter of it was damaged.
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepFields, LeaveNothingEmpty } },
    };

    public static byte[] Write<T>(T record) => JsonSerializer.SerializeToUtf8Bytes(record, form);

    /// <summary>What the text does not mention stays as a new record has it.</summary>
    /// <exception cref="JsonException">Somebody else wrote this, or it was damaged.</exception>
    public static T Read<T>(byte[] text) where T : class =>
        JsonSerializer.Deserialize<T>(text, form) ?? throw new JsonException("there is no record in it");

    /// <summary>A copy that shares nothing with the original.</summary>
    public static T Copy<T>(T record) where T : class => Read<T>(Write(record));

    private static void KeepFields(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not FieldInfo) type.Properties.RemoveAt(i);
    }

    /// <summary>Nobody who reads a record has to expect null in it: not in a field, and not in a list.</summary>
    private static void LeaveNothingEmpty(JsonTypeInfo type)
    {
        foreach (var field in type.Properties)
        {
            if (field.PropertyType.IsValueType) continue;
            var (get, set) = (field.Get!, field.Set!);
            if (field.PropertyType == typeof(string)) field.Get = owner => get(owner) ?? "";
            field.Set = (owner, value) =>
            {
                if (value is null) return;
                if (value is IList { IsFixedSize: false } list)
                    for (var i = list.Count - 1; i >= 0; i--)
                        if (list[i] is null) list.RemoveAt(i);
                set(owner, value);
            };
        }
    }
}
