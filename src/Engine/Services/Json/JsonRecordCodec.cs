/*
 * Maps a record to a JSON object with one member for each serialized field. GetSerializedFields
 * picks the fields and CreateField wraps each one when the codec is made; Read and Write then work
 * only through these wrappers. Read starts from a new record and fills it in place, so fields
 * without a member keep their initial values.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pavik.Engine;

/// <summary>Reads and writes a class or structure by its public fields, those of its base classes first.</summary>
internal sealed class JsonRecordCodec<T> : JsonCodec<T>
{
    private readonly JsonField<T>[] fields = [.. GetSerializedFields(typeof(T)).Select(CreateField)];
    /// <summary>
    /// Only a public constructor without parameters is found. For a class that has none, Read makes
    /// the object without running constructors or field initializers, so its fields start as zero
    /// or null.
    /// </summary>
    private readonly ObjectMaker? maker = typeof(T).GetConstructor([]) is null ? null : new ObjectMaker(typeof(T));

    public override T Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw CreateMismatchException(reader, "A record");
        var record = typeof(T).IsValueType ? default! : (T)(maker?.Create() ?? RuntimeHelpers.GetUninitializedObject(typeof(T)));
        var expected = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var field = FindField(reader, ref expected);
            reader.Read();
            // Skip passes over a whole object or array and stays put on a simple value, so the
            // loop next meets a name or the closing brace.
            if (field is null || reader.TokenType == JsonTokenType.Null)
                reader.Skip();
            else
                field.Read(ref reader, ref record);
        }

        return record;
    }

    public override void Write(T value, JsonWriter writer)
    {
        if (value is null)
        {
            writer.AddNullOrEmpty("{}");
            return;
        }

        writer.AddRaw('{');
        for (var i = 0; i < fields.Length; i++)
        {
            if (i > 0)
                writer.AddRaw(',');
            writer.AddQuoted(fields[i].Name);
            writer.AddRaw(':');
            fields[i].Write(ref value, writer);
        }

        writer.AddRaw('}');
    }

    private static IEnumerable<FieldInfo> GetSerializedFields(Type type)
    {
        var inherited = type.BaseType is { } parent ? GetSerializedFields(parent) : [];
        // DeclaredOnly keeps inherited fields from appearing twice, and the sorting is needed
        // because GetFields promises no order.
        return inherited.Concat(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(static field => !field.IsInitOnly && !field.IsDefined(typeof(JsonIgnoreAttribute)) && IsSupported(field.FieldType))
            .OrderBy(static field => field.MetadataToken));
    }

    private static JsonField<T> CreateField(FieldInfo field)
        => (JsonField<T>)Activator.CreateInstance(typeof(JsonField<,>).MakeGenericType(typeof(T), field.FieldType), field)!;

    /// <summary>Finds the field of a member. Members mostly come in the order of the fields, so the search begins behind the last one found.</summary>
    private JsonField<T>? FindField(in Utf8JsonReader reader, ref int expected)
    {
        // With fields A, B, C and members A, C, B, the tries number one, two and two, the last
        // search wrapping to the start. An unknown name costs a full round, after which the search
        // resumes at the same field.
        for (var tried = 0; tried < fields.Length; tried++)
        {
            if (expected >= fields.Length)
                expected = 0;
            var field = fields[expected++];
            if (reader.ValueTextEquals(field.Utf8Name))
                return field;
        }

        return null;
    }
}
