using System.Globalization;

namespace Proj_pavik;

/// <summary>Reads rewards from a text, in which each is written as "item_count" and a separator stands between them.</summary>
public static class RewardTextParser
{
    /// <param name="source">The name of the text for log lines about damaged entries, which are left out.</param>
    public static List<UserItemData> ParseRewards(string text, char separator, string source)
    {
        var pieces = text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
        var rewards = pieces.Select(ParseReward).OfType<UserItemData>().ToList();
        if (rewards.Count < pieces.Length)
            Log.Error($"{source} has the rewards '{text}', but {pieces.Length - rewards.Count} of them cannot be read and are left out.");
        return rewards;
    }

    private static UserItemData? ParseReward(string piece)
    {
        if (piece.Split('_') is not [var item, var count])
            return null;
        var id = ParseNumber(item);
        var number = ParseNumber(count);
        return number > 0 && STRItemDictionary.QueryObject(id) ? new UserItemData(id, number) : null;
    }

    private static int ParseNumber(string digits) => int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
