/*
 * Registers two console commands: one logs the wheel's counters, the other overwrites the total
 * number of turns.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the lucky wheel.</summary>
internal static class LuckyDrawDeveloperCommands
{
    private static LuckyDrawControl LuckyDrawControl => LuckyDrawControl.I;

    public static void Register()
    {
        DebugCostomControl.AddFunction("输出幸运转盘次数", static _ =>
        {
            CLog.Log($"当前抽卡总次数：{LuckyDrawControl.AccumulateCount} 当前循环： {LuckyDrawControl.CurRollTime}");
            CLog.Log($"当前抽卡次数：{LuckyDrawControl.CurRollCount} 最大循环： {LuckyDrawControl.RollGroupMax}");
        });
        // Replaces the total and leaves today's used turns alone. With one completed cycle,
        // entering 60 makes CurRollCount 60 - 50 = 10.
        DebugCostomControl.AddFunction(
            "添加幸运转盘次数", static turns => DailyDataControl.I.SetData(StrConst.LuckyDraw_AccumulateCount, ConsoleInputParser.ParseNumber(turns)));
    }
}
