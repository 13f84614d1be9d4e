/*
 * Plays the day's boss hunts, resource challenges, infinity mode and player matches without flying
 * them. WinAll is the entry and skips each mode whose screen is still locked. The modes share one
 * pattern: choose the hardest suitable level, work out its loot, pay it through Loot, and tell the
 * game's control that a try is used. The controls hold the current boss or challenge as state, so
 * that choice has to be set before loot is calculated or a win is reported.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Uses all tries of the day in the battles outside the campaign and the ladder, and wins each battle with the result of a good pilot.</summary>
internal static class SideBattles
{
    private const int BossModeId = 1;
    private const int HighestDifficultyDegree = 2;
    private const int RankedWinsPerDay = 5, SurvivalWinsPerDay = 2;

    private static ChallengeControl ChallengeControl => ChallengeControl.I;

    private static ResourceChallengeControl ResourceChallengeControl => ResourceChallengeControl.I;

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    public static void WinAll()
    {
        if (IsUnlocked(UIEnum.BossMainUI))
            WinBossHunts();
        if (IsUnlocked(UIEnum.ResourceChallengeUI))
            foreach (var mode in (BattleMode[])[BattleMode.RS_Gold, BattleMode.RS_Equip, BattleMode.RS_Maze])
                WinResourceChallenges(mode);
        if (IsUnlocked(UIEnum.InfinityMode))
            TakeInfinityModeRewards();
        if (IsUnlocked(UIEnum.PvpMainUI))
            WinMatches(RankedWinsPerDay, PvpMatchControl.GetVictoryReward);
        if (IsUnlocked(UIEnum.SurPvp))
            WinMatches(SurvivalWinsPerDay, PvpMatchControl.SurGetVictoryReward);
    }

    private static bool IsUnlocked(UIEnum screen) => HomeControl.CheckJumpUI(screen, showMessage: false);

    private static bool IsWon(int mission) => PlayDataManager.Instance.GetMissionFinishState(mission) >= MissionFinishState.Pass;

    /// <summary>Wins all boss hunts that the day allows, always against the boss of which the player has won the fewest degrees of difficulty.</summary>
    private static void WinBossHunts()
    {
        // Only bosses whose campaign mission is won can be hunted. With none, the loop below does
        // not start.
        var open = BossInfoDictionary.GetParamList().FindAll(static boss => IsWon(boss.missionID));
        while (open.Count > 0 && ChallengeControl.GetRemainChallengeCount(BossModeId) > 0)
        {
            // Chosen anew for each hunt, because a win can unlock a further degree and make
            // another boss the lowest. Ties go to the first in the table.
            ChallengeControl.CurBossInfo = open.MinBy(static boss => ChallengeControl.GetMaxUnlockedDegree(boss.id));
            ChallengeControl.CurSelectDegree = Math.Min(ChallengeControl.GetMaxUnlockedDegree(ChallengeControl.CurBossInfo!.id), HighestDifficultyDegree);
            // A stage's id is the boss's id plus 10,000 for each degree: boss 3 at degree 2 uses
            // stage 20003. The drops must be set up before CalSettlementItem is asked for them.
            ItemDropManager.Instance.InitItemDropInfo(StageDictionary.GetParam(ChallengeControl.CurBossInfo.id + ChallengeControl.CurSelectDegree * 10_000)!);
            // A first kill pays its own reward in place of the normal drops. This is asked before
            // WinBoss reports the win.
            var loot = ChallengeControl.CheckBossFirstKill()
                ? ItemDropHelper.ParseToUserItemData(ChallengeControl.GetBossFirstKill()!.rewardLst[0])
                : [.. ItemDropManager.Instance.CalSettlementItem(1)];
            Loot.TakeDoubled(loot);
            ChallengeControl.WinBoss();
        }
    }

    private static void WinResourceChallenges(BattleMode kind)
    {
        var mode = (int)kind;
        var (result, step) = kind switch
        {
            BattleMode.RS_Gold => (ChallengeRewards.CoinsCollectedByGoodPilot, 100),
            BattleMode.RS_Maze => (1, 50),
            _ => (1, 1),
        };
        // Free tries and video tries both count, and PassChallenge has to use one up for the loop
        // to end.
        while (ResourceChallengeControl.GetLeftChallengeTimes(mode) > 0 || ResourceChallengeControl.GetLeftAdChallengeTimes(mode) > 0)
        {
            // Takes the last row of this mode whose required mission is won, so it relies on the
            // table listing harder levels later.
            ResourceChallengeControl.CurChallenge = ResourceChallengeDictionary.GetParamList().FindLast(level => level.modelId == mode && IsWon(level.LockID));
            Loot.TakeMultipliedByWheel(ChallengeLoot.CalculateRewards(ResourceChallengeControl.CurChallenge, result, step));
            ResourceChallengeControl.PassChallenge();
        }
    }

    /// <summary>
    /// Takes the rewards for the hardest difficulty of the infinity mode that the player is strong enough for: its last boxes, and for a video half as
    /// many again of each kind.
    /// </summary>
    private static void TakeInfinityModeRewards()
    {
        var room = ConfigMgr.Instance.constSettingConfig.InfinityBoxMax - ChallengeControl.GetInfinityBoxLeft();
        if (room <= 0
            || InfinityStageDictionary.GetParamList()
                .FindLast(static stage => stage.playerRank <= PlayerPropertiesManager.Instance.GetTotalRank()) is not { } tide)
            return;
        // Joins the drops of all waves in order and keeps the end of the list: with 30 drops and
        // room for 12, the last 12 remain.
        var boxes = InfinityWaveDictionary.GetParamList()
            .Where(wave => wave.difficult == tide.id)
            .SelectMany(static wave => wave.overDrop)
            .TakeLast(room).ToList();
        // Only the boxes without the video's extra count towards the limit.
        ChallengeControl.AddInfinityBoxLeft(boxes.Count);
        Loot.ReportWatchedVideo();
        // The extra half is rounded up for each kind: 4 boxes become 6, and 5 become 8.
        Loot.Take([.. boxes.GroupBy(static box => box).Select(static kind => new UserItemData(kind.Key, kind.Count() + (kind.Count() + 1) / 2))]);
    }

    /// <summary>
    /// The rewards of all wins pile up and are paid once, after the last match.
    /// </summary>
    private static void WinMatches(int wins, Action<bool> pay)
    {
        for (var i = 0; i < wins; i++)
            pay(true);
        Loot.TakeWaitingRewards();
    }
}
