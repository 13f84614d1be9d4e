using System.Globalization;

namespace Proj_pavik;

/// <summary>Reads rewards from a text, in which each is written as "item_count" and a separator stands between them.</summary>
public static class RewardText
{
    /// <param name="source">The name of the text for log lines about damaged entries, which are left out.</param>
    public static List<UserItemData> Read(string text, char separator, string source)
    {
        var pieces = text.Split(separator, StringSplitOptions.RemoveEmptyEntries);
        var rewards = pieces.Select(ReadPiece).OfType<UserItemData>().ToList();
        if (rewards.Count < pieces.Length)
            Log.Error($"{source} brings '{text}', of which {pieces.Length - rewards.Count} pieces are no rewards and are left out.");
        return rewards;
    }

    private static UserItemData? ReadPiece(string piece)
        => piece.Split('_') is [var item, var count] && ReadNumber(item) is var id && ReadNumber(count) is > 0 and var number && STRItemDictionary.QueryObject(id) ? new UserItemData(id, number) : null;

    private static int ReadNumber(string digits) => int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
