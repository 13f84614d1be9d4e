/*
 * Registers console commands that switch log output and give items to the player. Each command
 * receives the typed text, and the item commands end in UserItemControl.AddItem with the cheat
 * item way.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the player's items.</summary>
internal static class ItemDeveloperCommands
{
    private const string WarningLogKind = "2";

    public static void Register()
    {
        DebugCostomControl.AddFunction("切换 日志输出", ToggleLog);
        DebugCostomControl.AddFunction("按ID增加物品·ID·数量", AddItems);
        // The count is parsed on each call and applies to every matching item.
        DebugCostomControl.AddFunction("增加所有物品·ID", static count => AddItemsInRange(1001, 19999, ConsoleInputParser.ParseNumber(count)));
        DebugCostomControl.AddFunction("增加所有僚机", static _ => AddItemsInRange(70001, 79999, 1));
    }

    /// <summary>
    /// "2" flips the warning switch; any other text, even an empty one, flips the error switch.
    /// </summary>
    private static void ToggleLog(string kind)
    {
        CLog.SetIsShowLog(true);
        if (kind == WarningLogKind)
        {
            Utils_Log.OpenWarning = !Utils_Log.OpenWarning;
            CLog.Log(Utils_Log.OpenWarning ? "警告日志开启" : "警告日志关闭");
        }
        else
        {
            Utils_Log.OpenError = !Utils_Log.OpenError;
            CLog.Log(Utils_Log.OpenError ? "红色日志开启" : "红色日志关闭");
        }
    }

    /// <param name="text">Pairs of item id and count.</param>
    private static void AddItems(string text)
    {
        // Each id is checked just before its own item is added, so pairs ahead of an unknown id
        // have already been handed out.
        foreach (var pair in ConsoleInputParser.ParseNumbers(text, 2).Chunk(2))
            UserItemControl.I.AddItem(ConsoleInputParser.RequireExistingId(pair[0], STRItemDictionary.Contain), pair[1], ItemWayInfo.Cheat, autoConsume: false);
    }

    /// <summary>
    /// Both ends are included. Going through the table's rows skips unused ids in the range.
    /// </summary>
    private static void AddItemsInRange(int firstId, int lastId, int count)
    {
        foreach (var row in STRItemDictionary.GetParamList())
            if (row.id >= firstId && row.id <= lastId)
                UserItemControl.I.AddItem(row.id, count, ItemWayInfo.Cheat, autoConsume: true);
    }
}
