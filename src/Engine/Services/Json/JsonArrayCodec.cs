/*
 * Reads an array by copying the list that the list codec has read, and writes it with the list's
 * code; only null takes a path of its own.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonArrayCodec<T> : JsonCodec<T?[]?>
{
    public override T?[] Read(ref Utf8JsonReader reader) => [.. JsonCodec<List<T?>>.Instance.Read(ref reader)];

    public override void Write(T?[]? value, JsonWriter writer)
    {
        if (value is null)
            writer.AddNullOrEmpty("[]");
        else
            JsonListCodec<T>.Write(value, writer);
    }
}
