using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Wins the ladder's levels as long as the player is strong enough.</summary>
internal static class LadderClimb
{
    /// <summary>The power that the next level asks for, as a share of the player's power; 0 once all levels are won.</summary>
    public static double RequiredPowerShare
        => NewInfinityControl.CheckHasNextMission() ? (double)NewInfinityControl.GetCurConfig()!.Power / PlayerPropertiesManager.Instance.GetTotalRank() : 0;

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    /// <returns>Whether the player was strong enough for the next level.</returns>
    public static bool TryWinNextLevel()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false) || RequiredPowerShare is 0 or > 1)
            return false;
        var level = NewInfinityControl.GetCurConfig()!;
        Loot.Take(TempDataManager.SplitRewards(level.Rewards));
        NewInfinityControl.PassNIMission(level.id);
        foreach (var tier in NIPassBonusDictionary.GetParamList())
            NewInfinityControl.ObtainAllReward(tier.targetLv);
        Loot.TakeWaitingRewards();
        return true;
    }
}
