namespace Proj_pavik;

/// <summary>What developers can do to the bag from their console.</summary>
internal static class ItemDeveloperCommands
{
    private const string WarningLog = "2";

    public static void Register()
    {
        DebugCostomControl.AddFunction("切换 日志输出", SwitchLog);
        DebugCostomControl.AddFunction("按ID增加物品·ID·数量", AddItems);
        DebugCostomControl.AddFunction("增加所有物品·ID", static text => AddAll(1001, 19999, int.TryParse(text, out var count) ? count : 1));
        DebugCostomControl.AddFunction("增加所有僚机", static _ => AddAll(70001, 79999, 1));
        RegisterForBattle();
    }

    private static void SwitchLog(string kind)
    {
        CLog.SetIsShowLog(true);
        if (kind == WarningLog)
            CLog.Log((Utils_Log.OpenWarning = !Utils_Log.OpenWarning) ? "警告日志开启" : "警告日志关闭");
        else
            CLog.Log((Utils_Log.OpenError = !Utils_Log.OpenError) ? "红色日志开启" : "红色日志关闭");
    }

    /// <param name="text">Items and counts in turn, with commas between.</param>
    private static void AddItems(string text)
    {
        foreach (var pair in text.Split(',').Chunk(2))
        {
            if (pair.Length < 2 || !int.TryParse(pair[0], out var id) || !int.TryParse(pair[1], out var count))
                return;
            UserItemControl.I.AddItem(new UserItemData(id, count), ItemWayInfo.Cheat);
        }
    }

    /// <summary>The ship's level, its shields, its big skill and its attack.</summary>
    [StandIn("ships in battle")]
    private static void RegisterForBattle() { }

    private static void AddAll(int firstId, int lastId, int count)
    {
        foreach (var row in STRItemDictionary.GetParamList())
            if (row.id >= firstId && row.id <= lastId)
                UserItemControl.I.AddItem(row.id, count, ItemWayInfo.Cheat, autoConsume: true);
    }
}
