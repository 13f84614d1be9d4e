using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace VexaSDK.NewReport.JsonProperties;

/// <summary>An event of the statistics: its class name is the event's name, its properties with a value are what the event tells.</summary>
public abstract class NewReportJsonPropertiesBase
{
    private static readonly JsonWriterOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string? game_name { get; set; }

    public string GetEventKey() => GetType().Name;

    /// <summary>The record's own properties in the order of its source, then the game's name; empty when none has a value.</summary>
    public string ToJson()
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, Plain))
        {
            writer.WriteStartObject();
            var properties = GetType().GetProperties().OrderBy(static property => property.Name == nameof(game_name)).ThenBy(static property => property.MetadataToken);
            foreach (var property in properties)
                Write(writer, property.Name, property.GetValue(this));
            writer.WriteEndObject();
        }

        return text.Length > "{}".Length ? Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length) : "";
    }

    private static void Write(Utf8JsonWriter writer, string name, object? value)
    {
        if (value is int number)
            writer.WriteNumber(name, number);
        else if (value is string { Length: > 0 } words)
            writer.WriteString(name, words);
    }
}
