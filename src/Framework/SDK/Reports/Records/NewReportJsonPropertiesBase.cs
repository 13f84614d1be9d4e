using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The base class for events of the statistics. The class name is the event's name, and all properties with a value are reported.</summary>
public abstract class NewReportJsonPropertiesBase
{
    private static readonly JsonWriterOptions WriterOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string? game_name { get; set; }

    public string GetEventKey() => GetType().Name;

    /// <summary>Clears all properties except for the game's name.</summary>
    public abstract void ClearProperties();

    /// <summary>Writes all properties that have a value as JSON, with the game's name at the end. The text is empty if no property has a value.</summary>
    public string ToJson()
    {
        using var text = new MemoryStream();
        using (var writer = new Utf8JsonWriter(text, WriterOptions))
        {
            writer.WriteStartObject();
            WriteProperties(writer);
            Write(writer, nameof(game_name), game_name);
            writer.WriteEndObject();
        }

        return text.Length > "{}".Length ? Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length) : "";
    }

    private protected abstract void WriteProperties(Utf8JsonWriter writer);

    private protected static void Write(Utf8JsonWriter writer, string name, int? value)
    {
        if (value is { } number)
            writer.WriteNumber(name, number);
    }

    private protected static void Write(Utf8JsonWriter writer, string name, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            writer.WriteString(name, value);
    }
}
