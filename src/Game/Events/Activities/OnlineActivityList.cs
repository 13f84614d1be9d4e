using System.Globalization;
using System.Text.Json;

namespace Proj_pavik;

/// <summary>The list of events that may run, as the online configuration names them.</summary>
/// <param name="Ids">The ids of the events, in the order of the text.</param>
/// <param name="HasAllIds">Whether the whole text could be read. If not, the text may name further events, which aren't among the ids.</param>
internal sealed record OnlineActivityList(List<int> Ids, bool HasAllIds)
{
    public const string ParameterName = "ActivityActive";

    public static string ParameterText => AppInfoManager.Instance.GetOnlineConfigParams(ParameterName) ?? "";

    public static OnlineActivityList Read()
    {
        if (ParameterText is not { Length: > 0 } text)
            return new OnlineActivityList([], IsConfigured());
        var ids = new List<int>();
        var isWhole = true;
        foreach (var field in text.Split('_'))
        {
            if (int.TryParse(field, CultureInfo.InvariantCulture, out var id))
                ids.Add(id);
            else
                isWhole = false;
        }

        if (!isWhole)
            Log.Error($"The online parameter {ParameterName} has event ids that can't be read, so no running event is ended: '{text}'");
        return new OnlineActivityList(ids, isWhole);
    }

    // Whether the configuration contains the parameter. Its text is also empty if the configuration can't be read, and then the running events must not end.
    private static bool IsConfigured()
    {
        try
        {
            using var all = JsonDocument.Parse(AppInfoManager.Instance.GetAllOnlineConfigJsonParamsStatic() ?? "");
            return all.RootElement.ValueKind == JsonValueKind.Object && all.RootElement.TryGetProperty(ParameterName, out _);
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
