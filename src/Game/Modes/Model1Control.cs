using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The missions of the chapters.</summary>
public sealed class Model1Control : ModelBaseControl<Model1Control>
{
    private const int FirstPassPoints = 10;
    private const int PassPoints = 3;

    public Model1Control() => StartKey = "Model1Start";

    protected override void ShowPassResult()
    {
        if (ConfigMgr.Instance.constSettingConfig.FavourableMission.Contains(StageId))
            AppUserManager.Instance.ShowEvaluate_M(null);
        if (MissionDictionary.GetParam(StageId) is { } mission)
            NotePass(mission);
        base.ShowPassResult();
        ShowResult<WinUI>(TakeRewards(1), StageId);
    }

    protected override void ShowFailResult()
    {
        base.ShowFailResult();
        ShowResult<DefeatUI>(TakeRewards(GetProgress()));
    }

    protected override void EndModel(int settleArgument) => GoHome();

    private static List<UserTempPackage> TakeRewards(float rate)
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(rate), keepPending: false);
        rewards.MergePackages();
        return rewards.GetMyTempPackages();
    }

    private static void NotePass(Mission mission)
    {
        var progress = PlayDataManager.Instance;
        progress.SetMissionPass(mission);
        var isFirst = progress.GetMissionPassTime(mission.id) == 1;
        if (isFirst)
            GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.MissionFirstFinish, StageConstData.MissionInfos);
        MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, isFirst ? FirstPassPoints : PassPoints);
        progress.SetMissionStarInfo(mission, StageDataManager.EvaluateInfos.Select(static star => (star.type, star.GetCompleteState() ? 1 : 0)));
    }
}
