namespace Proj_pavik;

/// <summary>Reads items and their counts from texts and lists in the tables.</summary>
public static class ItemDropHelper
{
    // Entries with fewer characters are placeholders and are left out.
    private const int MinEntryLength = 4;

    /// <summary>Reads pairs of item id and count. An item without a count is left out.</summary>
    public static UserItemData[] TwoValue2Item(int[] pairs)
        => [.. pairs.Chunk(2).Where(static pair => pair.Length == 2).Select(static pair => new UserItemData(pair))];

    /// <summary>Multiplies the count in each pair of item id and count.</summary>
    public static int[] MultiplyCounts(int[] pairs, int times) => [.. pairs.Select((part, place) => place % 2 == 0 ? part : part * times)];

    /// <summary>Reads the items from pairs of item id and count. Leaves out the counts, and returns each item only once.</summary>
    public static UserItemData[] TowValue2ItemWithoutSame(int[] pairs) => GetDistinctItems(pairs.Chunk(2));

    /// <summary>Reads entries of the form "item-count", separated by ";".</summary>
    public static UserItemData[] ParseToUserItemData(string text)
        => [.. ParseEntries(text, numbers: 2).Select(static entry => new UserItemData(entry))];

    /// <summary>Reads the item from the beginning of each entry. Returns each item only once.</summary>
    public static UserItemData[] ParseToUserItemDataWithoutSame(string text) => GetDistinctItems(ParseEntries(text, numbers: 1));

    /// <summary>Whether the item stands at the beginning of one of the entries in the text.</summary>
    public static bool ContainsItem(string text, int item) => ParseEntries(text, numbers: 1).Any(entry => entry[0] == item);

    /// <summary>Reads entries of the form "item-count-weight", separated by ";".</summary>
    public static ItemDropInfo[] Parse(string text)
        => [.. ParseEntries(text, numbers: 3, MinEntryLength).Select(static entry => new ItemDropInfo(entry[0], entry[1], entry[2]))];

    /// <summary>Reads entries of the form "item-lowest-highest" or "item-count", separated by ";".</summary>
    public static ItemCountRange[] ParseRewardList(string text)
        => [.. ParseEntries(text, numbers: 2, optional: 1).Select(static entry => new ItemCountRange(entry[0], entry[1], entry[^1]))];

    /// <summary>
    /// Calculates what the player gets in exchange for old items, which are counted in units, such as ten of them.
    /// An incomplete unit counts as a whole one, and the player is always paid for at least one unit.
    /// </summary>
    /// <param name="quads">Groups of four numbers: the old item, how many of it are a unit, the new item, and how many of it the player gets per unit.</param>
    /// <param name="useUp">Whether the old items are taken from the player.</param>
    public static UserItemData[] TransItemToNew(int[] quads, bool useUp)
    {
        var exchanges = quads.Chunk(4).Where(static quad => quad.Length == 4).ToArray();
        var items = Array.ConvertAll(
            exchanges, static quad => new UserItemData(quad[2], GetExchangedCount(UserItemControl.I.GetItemNum(quad[0]), quad[1], quad[3])));
        if (useUp)
            foreach (var old in exchanges.Select(static quad => quad[0]).Distinct())
                UserItemControl.I.ForceUse(ItemWayInfo.Default, [old, UserItemControl.I.GetItemNum(old)], showLack: false);
        return items;
    }

    /// <summary>Returns only those items that exist in the table of items.</summary>
    public static UserItemData[] FilterKnownItems(IEnumerable<UserItemData> items) => [.. items.Where(static item => IsKnownItem(item.ID))];

    /// <summary>Whether the item exists in the table of items. If not, this is logged once for each item.</summary>
    public static bool IsKnownItem(int item)
    {
        var isKnown = STRItemDictionary.Contain(item);
        if (!isKnown && PerGame<MissingItemLog>.Instance.LoggedIds.Add(item))
            Log.Error($"There is no item {item}, so the game does not show it.");
        return isKnown;
    }

    private static int GetExchangedCount(int owned, int perUnit, int newPerUnit)
    {
        var units = perUnit == 0 ? 1 : Math.Max(1, ((long)owned + perUnit - 1) / perUnit);
        return (int)Math.Min(units * newPerUnit, int.MaxValue);
    }

    private static UserItemData[] GetDistinctItems(IEnumerable<int[]> entries)
        => [.. entries.Select(static entry => entry[0]).Distinct().Select(static item => new UserItemData(item, 1))];

    private static IEnumerable<int[]> ParseEntries(string text, int numbers, int shortest = 1, int optional = 0)
    {
        foreach (var entry in text.Split(GlobalConst.MissionRewardSplitChar))
        {
            if (entry.Length < shortest)
                continue;
            var parts = entry.Split(GlobalConst.MissionRewardValuesSplitChar);
            var values = new int[numbers + Math.Clamp(parts.Length - numbers, 0, optional)];
            var read = 0;
            while (read < values.Length && read < parts.Length && int.TryParse(parts[read], out values[read]))
                read++;
            if (read == values.Length)
                yield return values;
            else
                Log.Error($"'{entry}' in '{text}' is left out, because it should have {numbers} numbers.");
        }
    }

    private sealed class MissingItemLog
    {
        public readonly HashSet<int> LoggedIds = [];
    }
}
