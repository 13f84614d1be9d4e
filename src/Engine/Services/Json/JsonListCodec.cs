/*
 * Reads and writes a list as a JSON array, leaving each element to the codec of T. The list's
 * Write passes its own storage as a span to the static Write, so the list must not change
 * meanwhile.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonListCodec<T> : JsonCodec<List<T?>?>
{
    public static void Write(ReadOnlySpan<T?> values, JsonWriter writer)
    {
        writer.AddRaw('[');
        for (var i = 0; i < values.Length; i++)
        {
            if (i > 0)
                writer.AddRaw(',');
            JsonCodec<T?>.Instance.Write(values[i], writer);
        }

        writer.AddRaw(']');
    }

    public override List<T?> Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw CreateMismatchException(reader, "A list");
        var values = new List<T?>();
        // Nulls, and misfits while OnInvalidValue is set, become default instead of being dropped,
        // so indexes stay: [1,null,3] gives 1, 0, 3 for int.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            values.Add(reader.TokenType == JsonTokenType.Null ? default : JsonCodec<T?>.Instance.ReadOrFallback(default, ref reader));
        return values;
    }

    public override void Write(List<T?>? value, JsonWriter writer)
    {
        if (value is null)
            writer.AddNullOrEmpty("[]");
        else
            Write(CollectionsMarshal.AsSpan(value), writer);
    }
}
