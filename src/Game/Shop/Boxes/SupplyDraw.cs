namespace Proj_pavik;

/// <summary>Draws the contents of supply boxes and of boxes with equipment.</summary>
internal static class SupplyDraw
{
    private static DropPoolManager Pools => UserItemControl.I.DropPoolManager;

    public static List<UserItemData> DrawFromSupplyBox(SupplyInfo box, int count)
    {
        DropPoolManager.ReSetSyncTime();
        var opened = GetOpenedCount(box);
        return GetExtensions(box).TakeWhile(more => more.TimeLimit <= opened).LastOrDefault() is { DropPool: > 0 } reached
            ? [.. DrawRows(reached.DropPool, count).Select(static row => new UserItemData(row))]
            : DrawRewards(box.BaseRewards, count);
    }

    /// <summary>
    /// Returns the row with the box's present contents, which change after a number of opened boxes or with a mission;
    /// null for the first contents.
    /// </summary>
    public static SupplyInfoEx? GetReachedExtension(SupplyInfo box)
    {
        SupplyInfoEx[] steps = [.. GetExtensions(box)];
        var reached = FindLastReachedIndex(steps, box);
        return reached >= 0 ? steps[reached] : null;
    }

    /// <summary>Draws the contents of a box with equipment, and counts lucky points. Enough points replace the most common item by a better one.</summary>
    public static List<UserItemData> DrawFromEquipmentBox(SupplyInfo box, int count)
    {
        DropPoolManager.ReSetSyncTime();
        if (GetReachedExtension(box) is not { DropPool: > 0 } reached)
            return DrawRewards(box.BaseRewards, count);
        var rows = DrawRows(reached.DropPool, count);
        List<UserItemData> items = [.. rows.Select(static row => new UserItemData(row))];
        ApplyLuckyPoints(box, reached, rows, items);
        return items;
    }

    /// <summary>
    /// Returns the row with the box's next contents;
    /// null before the player has reached the first <see cref="SupplyInfoEx"/>, and after the last one.
    /// </summary>
    public static SupplyInfoEx? GetNextExtension(SupplyInfo box)
    {
        SupplyInfoEx[] steps = [.. GetExtensions(box)];
        var reached = FindLastReachedIndex(steps, box);
        return reached >= 0 && reached + 1 < steps.Length ? steps[reached + 1] : null;
    }

    /// <summary>Draws different rewards by their weights; all of them, if there are fewer than the count.</summary>
    public static List<UserItemData> DrawRewards(SupplyRewards[] rewards, int count)
    {
        var left = new List<SupplyRewards>(rewards);
        var drawn = new List<UserItemData>();
        while (drawn.Count < count && left.Count > 0)
        {
            var rest = Utils_Random.GetRandom(0, left.Sum(static reward => reward.ItemWeight));
            var place = 0;
            while (rest > left[place].ItemWeight)
            {
                rest -= left[place].ItemWeight;
                place++;
            }

            var reward = left[place];
            Utils_Log.LogBox($"抽取到物品，id: {reward.ItemKey}, num: {reward.ItemNum}, weight: {reward.ItemWeight}");
            drawn.Add(new UserItemData(reward.ItemKey, reward.ItemNum));
            left.RemoveAt(place);
        }

        return drawn;
    }

    private static void ApplyLuckyPoints(SupplyInfo box, SupplyInfoEx reached, List<DropPool> rows, List<UserItemData> items)
    {
        var key = StrConst.EquipmentBoxLuckyValue + box.id;
        PlayDataControl.I.AddData(key, rows.Sum(static row => Math.Max(0, row.LuckyPoint)));
        // Rows with negative points are the lucky items themselves. One was drawn, so the points start again at 0.
        if (rows.Exists(static row => row.LuckyPoint < 0))
            PlayDataControl.I.SetData(key, 0);
        if (reached is not { LuckyValue: > 0, LuckyPool: > 0 } || PlayDataControl.I.GetData(key) < reached.LuckyValue || items.Count == 0)
            return;
        items.Remove(items.MinBy(static item => STRItemDictionary.GetParam(item.ID)?.Rate ?? 0));
        items.Add(Pools.GetSinglePoolItem(reached.LuckyPool));
        PlayDataControl.I.SetData(key, 0);
    }

    private static List<DropPool> DrawRows(int pool, int count)
    {
        var rows = new List<DropPool>();
        for (var i = 0; i < count; i++)
            if (Pools.GetOneInPool(pool) is { } row)
                rows.Add(row);
        return rows;
    }

    // Returns an index, or -1 if the player hasn't reached any of the steps.
    private static int FindLastReachedIndex(SupplyInfoEx[] steps, SupplyInfo box)
    {
        var opened = GetOpenedCount(box);
        var mission = PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal);
        return Array.FindLastIndex(steps, step => opened >= step.TimeLimit || mission >= step.MissionLimit);
    }

    private static IEnumerable<SupplyInfoEx> GetExtensions(SupplyInfo box) => box.Extention.Select(SupplyInfoExDictionary.GetParam).OfType<SupplyInfoEx>();

    private static int GetOpenedCount(SupplyInfo box) => box.Count.Length == 0 ? 0 : PlayDataControl.I.GetData(box.Count);
}
