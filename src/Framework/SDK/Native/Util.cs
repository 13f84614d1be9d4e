using System.Globalization;
using System.Text.Json;

namespace VexaSDK;

/// <summary>Reads the JSON texts that the native side sends.</summary>
public static partial class Util
{
    /// <summary>Reads a JSON object; null if the text is anything else.</summary>
    public static Dictionary<string, JsonElement>? DataParse(string? text)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Reads a JSON list of objects; null if the text is anything else. An element that is not an object counts as an empty one.</summary>
    public static List<Dictionary<string, JsonElement>?>? DataParses(string? text)
    {
        try
        {
            return JsonSerializer.Deserialize<List<JsonElement>>(text ?? "")?.ConvertAll(static element => DataParse(element.GetRawText()));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Returns a member as a number; 0 if it is missing, or is not a whole number.</summary>
    public static int GetNumber(this Dictionary<string, JsonElement>? data, string name)
        => int.TryParse(data.GetText(name), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Returns a member as a text; empty if it is missing, or if the object is null.</summary>
    public static string GetText(this Dictionary<string, JsonElement>? data, string name)
        => data is not null && data.TryGetValue(name, out var value) ? value.ToString() : "";
}
