using System.Text.Json;

namespace Proj_pavik;

/// <summary>Rows from the server that change the game's tables without a release. The last ones received are kept for runs without a connection.</summary>
public static class OnlineParamTools
{
    private const string DisabledValue = "null";
    private static Dictionary<string, string>? _onlineParams;

    /// <summary>Returns the rows for one table as compressed text; empty if there are none.</summary>
    public static string GetTable_onlineFixedInfo(string tableName)
    {
        var key = "Table_" + tableName;
        var copyKey = $"{key}_{RiRodiDoruRadudu.Instance.GameVersion}";
        _onlineParams ??= ParseAllParams();
        if (!_onlineParams.TryGetValue(key, out var text) || text.Length == 0)
            return Preferences.GetText(copyKey);
        if (text == DisabledValue)
            return "";
        Preferences.Set(copyKey, text);
        return text;
    }

    private static Dictionary<string, string> ParseAllParams()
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
            Log.Error($"The game cannot read the online parameters, so it uses their stored copies: {failure.Message}");
        }

        return found;
    }
}
