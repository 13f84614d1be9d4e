/*
 * Registers console actions that change the saved ladder progress and reward states through
 * NewInfinityControl.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for the ladder.</summary>
internal static class NewInfinityDeveloperCommands
{
    private const int LevelsToPass = 5;

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    public static void Register()
    {
        DebugCostomControl.AddFunction("无尽关卡通关5关", static _ => PassNextLevels());
        // Rewards already taken for won levels can be taken again afterwards.
        DebugCostomControl.AddFunction("重置所有无尽关卡奖励状态", static _ => NewInfinityControl.ResetPassRewards());
        // State 0 locks a reward until a leaderboard answer listing a player makes it claimable.
        DebugCostomControl.AddFunction(
            "重置所有首通奖励状态",
            static _ => NIRankRewardDictionary.GetParamList().ForEach(static reward => NewInfinityControl.SetImpactRankRewardState(reward.id, 0)));
    }

    private static void PassNextLevels()
    {
        var lastLevel = NewInfinityConfigDictionary.GetParamList().Count;
        // Unlike PassNIMission, RaiseMaxLevel itself sends nothing to the leaderboards. With 100
        // levels, 98 becomes 100, not 103.
        NewInfinityControl.RaiseMaxLevel(Math.Min(NewInfinityControl.GetNIMaxLevel() + LevelsToPass, lastLevel));
    }
}
