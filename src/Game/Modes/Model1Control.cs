/*
 * Runs a campaign mission from its setup to its result. PrepareBattle puts the star conditions and
 * the weakening factor into the shared StageDataManager and StageConstData, so it has to run
 * before the other steps read them. On a win, RecordPass stores the pass and the stars, and
 * ShowPassResult stores the stars once more. On a loss, the mission is looked up again by StageId
 * and the loss is recorded before the result appears.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>The missions of the campaign, chapter by chapter.</summary>
public sealed class Model1Control : ModelBaseControl<Model1Control>
{
    private const int FirstWinRacePoints = 10;
    private const int RepeatedWinRacePoints = 3;

    // Missions weaken the ship of a player who has too little power for them, but only if they recommend more power than this.
    private const int MinPowerForWeakening = 300000;

    public override void PrepareBattle(Mission? mission)
    {
        var stage = StageDataManager.LastStageID;
        // Taken before the battle, so that RecordPass can still tell whether the mission was open
        // after SetMissionPass has marked it.
        StageDataManager.IsNotPass = PlayDataManager.Instance.GetMissionFinishState(stage) < MissionFinishState.Pass;
        StageDataManager.EvaluateInfos = EvaluateInfo.BuildMissionEva(stage);
        // Without a mission, only the two values above are set.
        if (mission is null)
            return;
        StageConstData.OpenAutoBattle = IsFirstMissionPassed && NewInfinityControl.I.AutoFightUnlock;
        StageConstData.StageShowName = LangText.GetText(mission.name);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        var limit = GetWeakeningFactor(mission.Recpower, power);
        StageConstData.MissionLimit = limit;
        // The invariant culture writes 1.5 with a dot, whatever the language of the device.
        StageConstData.MissionInfos = [$"{mission.id}", $"{mission.Recpower}", $"{power}", limit.ToString(CultureInfo.InvariantCulture), ""];
        if (limit > 1)
            ReportMissionActivity(ActivityType.MissionPowerLimit);
        if (PlayDataManager.Instance.GetMissionPassTime(mission.id) == 0)
            ReportMissionActivity(ActivityType.MissionFirstEnter);
    }

    protected override void ShowPassResult()
    {
        if (ConfigMgr.Instance.constSettingConfig.FavourableMission.Contains(StageId))
            AppUserManager.Instance.ShowEvaluate_M(null);
        // Enemies that have died since RecordPass count for the stars, too.
        SaveMissionStars();
        base.ShowPassResult();
    }

    protected override void ShowFailResult()
    {
        if (MissionDictionary.GetParam(StageId) is { } mission)
            PlayDataManager.Instance.RecordLossAndOfferEasierMission(mission);
        base.ShowFailResult();
    }

    private protected override void RecordPass()
    {
        if (MissionDictionary.GetParam(StageId) is not { } mission)
            return;
        PlayDataManager.Instance.SetMissionPass(mission);
        // Read after SetMissionPass, so the first win shows as 1, while PrepareBattle sees 0 for a
        // mission without a win.
        var isFirst = PlayDataManager.Instance.GetMissionPassTime(mission.id) == 1;
        if (isFirst)
            ReportMissionActivity(ActivityType.MissionFirstFinish);
        if (StageDataManager.IsNotPass)
            RankingControl.I.GetNextRankNum();
        MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, isFirst ? FirstWinRacePoints : RepeatedWinRacePoints);
        SaveMissionStars();
    }

    private static void ReportMissionActivity(ActivityType what)
        => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, what, StageConstData.MissionInfos);

    // The more of the recommended power the player lacks (in percent), the more the ship is weakened.
    private static float GetWeakeningFactor(int recommended, int power)
    {
        if (recommended <= MinPowerForWeakening || recommended <= power)
            return 1;
        // Whole percent, rounded down: with 400000 recommended and 276400 owned, 30.9 becomes 30,
        // which gives 1.1 and not 1.5. The long keeps the product from overflowing when the gap
        // exceeds about 21 million.
        var lacking = ((long)recommended - power) * 100 / recommended;
        return lacking switch
        {
            >= 51 => 3,
            >= 41 => 2,
            >= 31 => 1.5f,
            >= 21 => 1.1f,
            _ => 1,
        };
    }

    private static void SaveMissionStars()
    {
        // Stores 1 or 0 for each condition, as it stands at the moment of the call.
        if (MissionDictionary.GetParam(StageId) is { } mission)
            PlayDataManager.Instance.SetMissionStarInfo(
                mission, StageDataManager.EvaluateInfos.Select(static star => (star.type, star.GetCompleteState() ? 1 : 0)));
    }
}
