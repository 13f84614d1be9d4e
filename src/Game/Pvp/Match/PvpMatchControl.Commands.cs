/*
 * Registers console commands that change or log the state, scores and daily counters of ranked and
 * survival matches. A command pairs a label with a handler that receives the typed text, and
 * handlers that need no number ignore it. Counters are written straight to the daily data, while
 * scores go through the reset methods.
 */
namespace Proj_pavik;

/// <content>The commands of the developers' console for matches.</content>
public sealed partial class PvpMatchControl
{
    private const int HighRankScore = 1500;
    private const int ScoreStep = 100;

    /// <summary>Adds the commands to the console; only the first call does so.</summary>
    private void RegisterDebugCommands()
    {
        if (CustomInit)
            return;
        CustomInit = true;
        DebugCostomControl.AddFunction("设置Pvp分数", SetRankScore);
        // The counter holds battles already used, so the typed number is how many stay free: with
        // five a day, typing 3 stores 2.
        DebugCostomControl.AddFunction(
            "设置pvp次数", static text => DailyDataControl.SetData(StrConst.PvpDailyFreeBattleCount, FreeBattlesPerDay - ConsoleInputParser.ParseNumber(text)));
        DebugCostomControl.AddFunction(
            "设置奖励次数", static text => DailyDataControl.SetData(StrConst.PvpDailyGetRewardCount, BoxesPerDay - ConsoleInputParser.ParseNumber(text)));
        DebugCostomControl.AddFunction("发送pvp协议", _ => ResetMatchState());
        DebugCostomControl.AddFunction("获取当前pvp state", _ => CLog.Error($"State: {State}"));
        // Zero used battles makes the whole daily allowance free again.
        DebugCostomControl.AddFunction("重置生存模式次数", static _ => DailyDataControl.SetData(StrConst.SurPvpDailyCount, 0));
        DebugCostomControl.AddFunction("增加生存模式胜利次数", static _ => DailyDataControl.AddData(StrConst.SurPvpWinTime, 1));
        DebugCostomControl.AddFunction("增加生存模式分享次数", static _ => DailyDataControl.AddData(StrConst.SurPvpShareTime, 1));
        DebugCostomControl.AddFunction("增加生存模式分数100", _ => LogAndChangeSurvivalScore(ScoreStep));
        DebugCostomControl.AddFunction("减少生存模式分数100", _ => LogAndChangeSurvivalScore(-ScoreStep));
        DebugCostomControl.AddFunction("输出生成模式分数", _ => LogAndChangeSurvivalScore(0));
    }

    private void SetRankScore(string text)
    {
        var score = ConsoleInputParser.ParseNumber(text);
        // Typing 1 is a shortcut for 1500, so a score of exactly 1 cannot be set here.
        ResetPvpRankScore(score == 1 ? HighRankScore : score);
    }

    // Logs the survival score, and then changes it. If the change is 0, the score is only logged.
    private void LogAndChangeSurvivalScore(int change)
    {
        // Read before the change, so the log shows the old score: at 250, a step of -100 logs 250
        // and then passes on 150.
        var score = SurGetPvpRankScore();
        CLog.Error($"Cur SurPvp Rank: {score}");
        if (change != 0)
            SurResetPvpRankScore(score + change);
    }
}
