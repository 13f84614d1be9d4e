/*
 * Reads an array as a list and copies it, and leaves writing to the list form, except for null,
 * which has no elements to go through.
 */
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonArrayForm<T> : JsonForm<T?[]?>
{
    public override T?[] Read(ref Utf8JsonReader reader) => [.. JsonForm<List<T?>>.Instance.Read(ref reader)];

    public override void Write(T?[]? value, JsonText text)
    {
        if (value is null)
            text.AddMissing("[]");
        else
            JsonListForm<T>.Write(value, text);
    }
}
