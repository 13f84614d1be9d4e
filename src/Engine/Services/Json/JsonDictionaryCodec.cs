/*
 * Turns a dictionary into a JSON object and back, pairing each member name with a key and leaving
 * the values to the codec of TValue. Read converts every name with ReadKey, and Write converts
 * keys back to text; both use the invariant culture, so numeric keys survive the round trip on any
 * system.
 */
using System.Globalization;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>Reads and writes a dictionary as one JSON object; the keys are texts or numbers.</summary>
internal sealed class JsonDictionaryCodec<TMap, TKey, TValue> : JsonCodec<TMap?>
    where TMap : class, IDictionary<TKey, TValue?>, new()
    where TKey : notnull
{
    public override TMap Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw CreateMismatchException(reader, "A map");
        var values = new TMap();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var key = ReadKey(reader);
            reader.Read();
            // Assigning by index lets the last of several equal names win, where Add would throw.
            // A null is stored as default, so its key is kept.
            values[key] = reader.TokenType == JsonTokenType.Null ? default : JsonCodec<TValue?>.Instance.ReadOrFallback(default, ref reader);
        }

        return values;
    }

    public override void Write(TMap? value, JsonWriter writer)
    {
        if (value is null)
        {
            writer.AddNullOrEmpty("{}");
            return;
        }

        writer.AddRaw('{');
        var isFirst = true;
        foreach (var (key, entry) in value)
        {
            if (!isFirst)
                writer.AddRaw(',');
            isFirst = false;
            writer.AddQuoted(Convert.ToString(key, CultureInfo.InvariantCulture)!);
            writer.AddRaw(':');
            JsonCodec<TValue?>.Instance.Write(entry, writer);
        }

        writer.AddRaw('}');
    }

    private static TKey ReadKey(in Utf8JsonReader reader)
    {
        try
        {
            // The name "12" becomes the int key 12. A name such as "x", or a number out of range,
            // ends the reading of the whole map, not only of this entry.
            return (TKey)Convert.ChangeType(reader.GetString()!, typeof(TKey), CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            throw CreateMismatchException(reader, "A number as key");
        }
    }
}
