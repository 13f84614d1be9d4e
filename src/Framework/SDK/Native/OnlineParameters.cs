using System.Text.Json;

namespace VexaSDK;

/// <summary>Settings that the makers can change without a new release. On a desktop they come from a file that ships with the game.</summary>
internal static class OnlineParameters
{
    private const string FileName = "OnlineParameters.json";

    private static Dictionary<string, string>? values;

    private static Dictionary<string, string> Values => values ??= Read();

    /// <summary>Returns the value of a parameter; empty if the file does not have it.</summary>
    public static string Get(string name) => Values.GetValueOrDefault(name, "");

    public static string ToJson() => JsonSerializer.Serialize(Values);

    private static Dictionary<string, string> Read()
    {
        var file = Path.Combine(Runtime.Current.Options.ContentFolder, FileName);
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file)) ?? [];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            CLog.Error($"'{file}' cannot be read, so no online parameter is set: {failure.Message}");
            return [];
        }
    }
}
