using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The missions that home's button offers, won with all stars.</summary>
internal sealed class HomeButton
{
    private const int Stars = 3;

    /// <summary>How many times the power that a mission asks for the player had, where that was most.</summary>
    public double Easiest { get; private set; }

    /// <summary>Of all that are won.</summary>
    public static Mission Hardest
        => MissionDictionary.GetParamList().FindAll(static mission => mission.M == 1 && Progress.GetMissionFinishState(mission.id) >= MissionFinishState.Pass).MaxBy(static mission => mission.Recpower)!;

    private static PlayDataManager Progress => PlayDataManager.Instance;

    /// <summary>None once all are won.</summary>
    private static Mission? Next
        => MissionDictionary.GetParam(Progress.GetNextMissionID()) is { } mission && Progress.GetMissionFinishState(mission.id) == MissionFinishState.Unlock ? mission : null;

    /// <summary>Flies the next one; whoever is too weak for it, or has won them all, flies the hardest once more.</summary>
    /// <returns>Whether it was a new one.</returns>
    public bool Fly(bool repeats = true)
    {
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        if (Next is not { } mission || mission.Recpower > power)
        {
            if (repeats)
                Win(Hardest);
            return false;
        }

        Easiest = Math.Max(Easiest, (double)power / mission.Recpower);
        Win(mission);
        Progress.GetMissionFinishReward(mission.id);
        Progress.DoubleRewards(mission.id);
        Loot.TakeWaiting();
        return true;
    }

    /// <summary>Uses tickets for the hardest one, as far as the day allows.</summary>
    public static void Sweep()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.SweepTipUI, showMessage: false))
            return;
        var mission = HomeDataCenter.CurMission = Hardest;
        while (MissionSweep.CountLeft(mission.id) > 0 && MissionSweep.GetPrice(mission.id).All(static item => UserItemControl.I.IsItemEnough(item.ID, item.Num)))
        {
            MissionSweep.TrySweep(mission);
            Loot.TurnWheel();
        }
    }

    private static void Win(Mission mission)
    {
        var stage = StageDictionary.GetParam(mission.id)!;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.B_KillEnemyCount, Stage_EnemyControl.GetStageEnemyCount(stage));
        Progress.SetMissionPass(mission);
        Progress.SetMissionStarInfo(mission, EvaluateInfo.BuildMissionEva(mission.id).Take(Stars).Select(static star => (star.type, 1)));
        ItemDropManager.Instance.InitItemDropInfo(stage);
        Loot.TakeWithWheel(ItemDropManager.Instance.CalSettlementItem(1));
        // He comes home.
        StarCollectControl.I.RefreshTotalStar();
    }
}
