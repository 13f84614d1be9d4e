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

    /// <summary>0 when there is no such member, or it is no whole number.</summary>
    public static int Number(this Dictionary<string, JsonElement>? data, string name)
        => int.TryParse(data.Text(name), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Empty when there is no such member, or no object at all.</summary>
    public static string Text(this Dictionary<string, JsonElement>? data, string name)
        => data is not null && data.TryGetValue(name, out var value) ? value.ToString() : "";
}
