/*
 * Stores a dictionary as an object whose member names are the keys, while the form of TValue
 * handles the values. Keys pass through text in both directions, in Write by Convert.ToString and
 * in ReadKey by Convert.ChangeType, with the invariant culture on both sides so that the results
 * match.
 */
using System.Globalization;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Reads and writes a dictionary as one JSON object; the keys are texts or numbers.</summary>
internal sealed class JsonMapForm<TMap, TKey, TValue> : JsonForm<TMap?>
    where TMap : class, IDictionary<TKey, TValue?>, new()
    where TKey : notnull
{
    public override TMap Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw Unfitting(reader, "A map");
        var values = new TMap();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var key = ReadKey(reader);
            // Moves from the member name to its value; ReadKey has to run before this, while the
            // reader still stands on the name.
            reader.Read();
            values[key] = reader.TokenType == JsonTokenType.Null ? default : JsonForm<TValue?>.Instance.ReadOr(default, ref reader);
        }

        return values;
    }

    public override void Write(TMap? value, JsonText text)
    {
        if (value is null)
        {
            text.AddMissing("{}");
            return;
        }

        text.Add('{');
        var isFirst = true;
        foreach (var (key, entry) in value)
        {
            if (!isFirst)
                text.Add(',');
            isFirst = false;
            text.AddQuoted(Convert.ToString(key, CultureInfo.InvariantCulture)!);
            text.Add(':');
            JsonForm<TValue?>.Instance.Write(entry, text);
        }

        text.Add('}');
    }

    private static TKey ReadKey(in Utf8JsonReader reader)
    {
        try
        {
            // For int keys, "7" gives 7, while "seven" or a number too large becomes a
            // JsonException that rejects the map as a whole.
            return (TKey)Convert.ChangeType(reader.GetString()!, typeof(TKey), CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            throw Unfitting(reader, "A number as key");
        }
    }
}
