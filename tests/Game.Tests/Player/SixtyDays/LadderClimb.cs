using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The ladder's levels, as far as the player is strong enough.</summary>
internal static class LadderClimb
{
    /// <summary>By the next level, as a part of the player's power; 0 once all are won.</summary>
    public static double Asked => Ladder.CheckHasNextMission() ? (double)Ladder.GetCurConfig()!.Power / PlayerPropertiesManager.Instance.GetTotalRank() : 0;

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    /// <returns>Whether there was one for him.</returns>
    public static bool TryWin()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) || Asked is 0 or > 1)
            return false;
        var level = Ladder.GetCurConfig()!;
        Loot.Take(TempDataManager.SplitRewards(level.Rewards));
        Ladder.PassNIMission(level.id);
        foreach (var tier in NIPassBonusDictionary.GetParamList())
            Ladder.ObtainAllReward(tier.targetLv);
        Loot.TakeWaiting();
        return true;
    }
}
