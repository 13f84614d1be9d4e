using System.Text.Json;

namespace Proj_pavik;

/// <summary>The rows with which the maker changes tables without a new release; the last ones received are kept for runs without a line.</summary>
public static class OnlineParamTools
{
    private const string SwitchedOff = "null";
    private static Dictionary<string, string>? _onlineParams;

    /// <summary>Compressed text, or an empty one.</summary>
    public static string GetTable_onlineFixedInfo(string tableName)
    {
        var key = "Table_" + tableName;
        var copyKey = $"{key}_{RiRodiDoruRadudu.Instance.GameVersion}";
        _onlineParams ??= ReadAll();
        if (!_onlineParams.TryGetValue(key, out var text) || text.Length == 0)
            return Preferences.GetText(copyKey);
        if (text == SwitchedOff)
            return "";
        Preferences.Set(copyKey, text);
        return text;
    }

    private static Dictionary<string, string> ReadAll()
    {
        var found = new Dictionary<string, string>();
        var text = AppInfoManager.Instance.GetAllOnlineConfigJsonParamsStatic();
        if (string.IsNullOrEmpty(text))
            return found;
        try
        {
            using var document = JsonDocument.Parse(text);
            foreach (var member in document.RootElement.EnumerateObject())
                found.TryAdd(member.Name, member.Value.ToString());
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            Log.Error($"The online parameters cannot be read; the stored copies are used: {failure.Message}");
        }

        return found;
    }
}
