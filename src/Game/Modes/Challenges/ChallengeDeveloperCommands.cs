namespace Proj_pavik;

/// <summary>What developers can do to the battles beside the campaign from their console.</summary>
internal static class ChallengeDeveloperCommands
{
    private const string EndlessLevelKey = "EndlessLevelID_";
    private const int BossMode = 1;

    public static void Register()
    {
        DebugCostomControl.AddFunction("设置当前无尽关卡", SetEndlessLevel);
        DebugCostomControl.AddFunction(
            "设置Boss挑战次数", static count => DailyDataControl.I.SetData(StrConst.DailyChallengeCount + BossMode, TypedText.ReadNumber(count)));
        DebugCostomControl.AddFunction("设置资源挑战次数", static left => ResourceChallengeControl.SetLeftChallengeTimes(TypedText.ReadNumber(left)));
        DebugCostomControl.AddFunction("添加敌人组", AddTeam);
    }

    private static void SetEndlessLevel(string text)
    {
        var level = TypedText.ReadNumber(text);
        if (EndlessLevelDictionary.Contain(level))
            SetDataManager.Instance.SetData(EndlessLevelKey, level);
        else
            CLog.Error($"输入无尽关卡格式错误 不存在ID = {level}的关卡");
    }

    private static void AddTeam(string text)
    {
        var team = TypedText.ReadRow(text, EnemyTeamDictionary.Contain);
        EnemyShips.Load([team], () => Stage_EnemyControl.InsEnemyTeam(team));
    }
}
