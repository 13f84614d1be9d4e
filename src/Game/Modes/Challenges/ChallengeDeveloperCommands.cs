/*
 * Registers console commands that overwrite saved values or spawn enemies;
 * ChallengeControl.DefaultListener calls Register, and each handler parses its own typed text.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the battles beside the campaign.</summary>
internal static class ChallengeDeveloperCommands
{
    private const string EndlessLevelKey = "EndlessLevelID_";
    /// <summary>
    /// Must equal the private constant in ChallengeControl, which builds the same key to read the
    /// tries left.
    /// </summary>
    private const int BossModeId = 1;

    public static void Register()
    {
        DebugCostomControl.AddFunction("设置当前无尽关卡", SetEndlessLevel);
        DebugCostomControl.AddFunction(
            "设置Boss挑战次数", static count => DailyDataControl.I.SetData(StrConst.DailyChallengeCount + BossModeId, ConsoleInputParser.ParseNumber(count)));
        // Daily data counts used tries here, so the typed number is subtracted from each mode's
        // limit: with a limit of 2, typing 5 saves -3.
        DebugCostomControl.AddFunction("设置资源挑战次数", static left => ResourceChallengeControl.SetLeftChallengeTimes(ConsoleInputParser.ParseNumber(left)));
        DebugCostomControl.AddFunction("添加敌人组", SpawnEnemyTeam);
    }

    private static void SetEndlessLevel(string text)
    {
        var level = ConsoleInputParser.ParseNumber(text);
        if (EndlessLevelDictionary.Contain(level))
            SetDataManager.Instance.SetData(EndlessLevelKey, level);
        else
            CLog.Error($"输入无尽关卡格式错误 不存在ID = {level}的关卡");
    }

    private static void SpawnEnemyTeam(string text)
    {
        var team = ConsoleInputParser.ParseExistingId(text, EnemyTeamDictionary.Contain);
        // Spawning is left to the callback, so that the team's ships are loaded first.
        EnemyShipLoader.Load([team], () => Stage_EnemyControl.InsEnemyTeam(team));
    }
}
