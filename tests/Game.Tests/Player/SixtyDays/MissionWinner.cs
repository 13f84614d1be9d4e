using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Wins the missions that the button at home offers, with all stars.</summary>
internal sealed class MissionWinner
{
    private const int MaxStars = 3;

    /// <summary>The highest ratio of the player's power to the power that a mission asked for.</summary>
    public double MaxPowerToRequiredRatio { get; private set; }

    /// <summary>The hardest of all missions that are won.</summary>
    public static Mission HardestWonMission
        => MissionDictionary.GetParamList()
            .FindAll(static mission => mission.M == 1 && PlayDataManager.GetMissionFinishState(mission.id) >= MissionFinishState.Pass)
            .MaxBy(static mission => mission.Recpower)!;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <summary>The next mission that the player has not won yet; null once all missions are won.</summary>
    private static Mission? NextMission
        => MissionDictionary.GetParam(PlayDataManager.GetNextMissionID()) is { } mission
            && PlayDataManager.GetMissionFinishState(mission.id) == MissionFinishState.Unlock
            ? mission
            : null;

    /// <summary>Wins the next mission. If the player is too weak for it, or has won all missions, the hardest mission is won once more instead.</summary>
    /// <returns>Whether the mission was won for the first time.</returns>
    public bool TryWinNextOrRepeatMission(bool repeats = true)
    {
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        if (NextMission is not { } mission || mission.Recpower > power)
        {
            if (repeats)
                WinMission(HardestWonMission);
            return false;
        }

        MaxPowerToRequiredRatio = Math.Max(MaxPowerToRequiredRatio, (double)power / mission.Recpower);
        WinMission(mission);
        PlayDataManager.GetMissionFinishReward(mission.id);
        PlayDataManager.DoubleRewards(mission.id);
        Loot.TakeWaitingRewards();
        return true;
    }

    /// <summary>Uses tickets to sweep the hardest mission, as often as the day allows.</summary>
    public static void SweepHardest()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false))
            return;
        var mission = HomeDataCenter.CurMission = HardestWonMission;
        while (MissionSweep.CountSweepsLeft(mission.id) > 0
            && MissionSweep.GetPrice(mission.id).All(static item => UserItemControl.I.IsItemEnough(item.ID, item.Num)))
        {
            MissionSweep.TrySweep(mission);
            Loot.TakeWaitingRewardsMultipliedByWheel();
        }
    }

    private static void WinMission(Mission mission)
    {
        var stage = StageDictionary.GetParam(mission.id)!;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.B_KillEnemyCount, Stage_EnemyControl.GetStageEnemyCount(stage));
        PlayDataManager.SetMissionPass(mission);
        PlayDataManager.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Take(MaxStars).Select(static star => (star.type, 1)));
        ItemDropManager.Instance.InitItemDropInfo(stage);
        Loot.TakeMultipliedByWheel(ItemDropManager.Instance.CalSettlementItem(1));
        // Counts the stars again, as the game does when the player comes home.
        StarCollectControl.I.RefreshTotalStar();
    }
}
