/*
 * Converts between a list and a JSON array, with the form of T doing the work for each element.
 * Writing goes through a span over the list's storage, which avoids a copy but forbids changing
 * the list until it is done.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Pavik.Engine;

internal sealed class JsonListForm<T> : JsonForm<List<T?>?>
{
    public static void Write(ReadOnlySpan<T?> values, JsonText text)
    {
        text.Add('[');
        for (var i = 0; i < values.Length; i++)
        {
            if (i > 0)
                text.Add(',');
            JsonForm<T?>.Instance.Write(values[i], text);
        }

        text.Add(']');
    }

    public override List<T?> Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw Unfitting(reader, "A list");
        var values = new List<T?>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            values.Add(reader.TokenType == JsonTokenType.Null ? default : JsonForm<T?>.Instance.ReadOr(default, ref reader));
        return values;
    }

    public override void Write(List<T?>? value, JsonText text)
    {
        if (value is null)
            text.AddMissing("[]");
        else
            Write(CollectionsMarshal.AsSpan(value), text);
    }
}
