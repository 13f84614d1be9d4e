using System.Globalization;
using System.Text.Json;

namespace Proj_pavik;

/// <summary>Which events the makers let run.</summary>
/// <param name="Ids">In the order of the text.</param>
/// <param name="IsWhole">Off, some of it could not be read, and an event that isn't named may still be meant.</param>
internal sealed record ActivityParameter(List<int> Ids, bool IsWhole)
{
    public const string Name = "ActivityActive";

    public static string Text => AppInfoManager.Instance.GetOnlineConfigParams(Name) ?? "";

    public static ActivityParameter Read()
    {
        if (Text is not { Length: > 0 } text)
            return new ActivityParameter([], IsSet());
        var (ids, isWhole) = (new List<int>(), true);
        foreach (var field in text.Split('_'))
        {
            if (int.TryParse(field, CultureInfo.InvariantCulture, out var id))
                ids.Add(id);
            else
                isWhole = false;
        }

        if (!isWhole)
            Log.Error($"'{text}' of {Name} names events that can't be read; those that run go on.");
        return new ActivityParameter(ids, isWhole);
    }

    // An empty text ends all events, but one that nobody could read looks the same.
    private static bool IsSet()
    {
        try
        {
            using var all = JsonDocument.Parse(AppInfoManager.Instance.GetAllOnlineConfigJsonParamsStatic() ?? "");
            return all.RootElement.ValueKind == JsonValueKind.Object && all.RootElement.TryGetProperty(Name, out _);
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
