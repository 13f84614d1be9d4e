using System.Globalization;
using System.Text.Json;

namespace VexaSDK;

/// <summary>Reads the texts that the native side sends: JSON objects, whose members are wanted as texts.</summary>
public static partial class Util
{
    /// <summary>None for anything but an object.</summary>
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

    /// <summary>None for anything but a list; what is no object in it counts as an empty one.</summary>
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

    /// <summary>0 when there is no such member, or it is no whole number.</summary>
    public static int Number(this Dictionary<string, JsonElement>? data, string name)
        => int.TryParse(data.Text(name), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Empty when there is no such member, or no object at all.</summary>
    public static string Text(this Dictionary<string, JsonElement>? data, string name)
        => data is not null && data.TryGetValue(name, out var value) ? value.ToString() : "";
}
