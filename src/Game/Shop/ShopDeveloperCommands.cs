/*
 * Registers console commands that reset daily values, log counters, hide the console and change
 * the game's speed. StoreControl calls Register while it sets up its listeners, and each command
 * ignores its argument.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the shop and its daily offers.</summary>
internal static class ShopDeveloperCommands
{
    private static readonly string[] BoxCounterKeys =
    [
        StrConst.SupplyCountSmall, StrConst.SupplyCountMiddle, StrConst.SupplyCountLarge,
        StrConst.EquipmentBoxCountSmall, StrConst.EquipmentBoxCountMiddle, StrConst.EquipmentBoxCountLarge,
    ];

    public static void Register()
    {
        DebugCostomControl.AddFunction("重置每日次数", static _ => ResetDailyValues());
        DebugCostomControl.AddFunction("打印抽奖次数", static _ => Array.ForEach(BoxCounterKeys, PrintCounter));
        DebugCostomControl.AddFunction("打印广告次数", static _ => PrintCounter(nameof(PlayEvent.A_AD_Watch)));
        DebugCostomControl.AddFunction("隐藏DebugSystem", static _ => HideConsole());
        DebugCostomControl.AddFunction("加快运行速度", static _ => SetBattleSpeed(5));
        DebugCostomControl.AddFunction("还原运行速度", static _ => SetBattleSpeed(1));
    }

    private static void ResetDailyValues()
    {
        foreach (var row in TimerResetDictionary.GetParamList())
        {
            // A negative number leaves the stored value as it is; 0 is still written, so counters
            // can return to 0.
            if (row.TimerKeyNum >= 0)
                DailyDataControl.I.SetData(row.TimerKey, row.TimerKeyNum);
            // Sent after the row's own value is written, and also for rows whose number is
            // negative; an empty key sends nothing.
            if (row.TimerMsgKey.Length > 0)
                MsgDispatcher.SendMessage(row.TimerMsgKey);
        }
    }

    private static void PrintCounter(string counter) => CLog.Log($"{counter}: {PlayDataControl.I.GetData(counter)}");

    private static void HideConsole() => Runtime.Current.Scenes.FindActiveObject("DebuggerSystem")?.SetActive(false);

    private static void SetBattleSpeed(float speed)
    {
        // When this check fails, both speed commands do nothing, including the one that restores
        // 1.
        if (GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.GameFinish))
            Time.Scale = speed;
    }
}
