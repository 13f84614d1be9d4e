/*
 * Listens for the events that CountdownManager sends when its daily and weekly countdowns end, and
 * runs a list of feature resets for each. The resets run at once, but the screens are only marked
 * as out of date. The manager's tick calls RefreshScreensIfPeriodChanged before it ends due
 * countdowns, so a reset in one tick reaches the screens in the next. After several days away a
 * cyclic countdown still ends once, so each list must bring its features up to date in a single
 * run.
 */
namespace Proj_pavik;

/// <summary>Starts each feature's new day or week, at midnight or at four in the morning. <see cref="TimerResets"/> resets single values.</summary>
internal sealed class DayAndWeekResets
{
    /// <summary>
    /// Set by the handlers and cleared by the next screen refresh, so several resets in the same
    /// second cause only one refresh.
    /// </summary>
    private bool hasPeriodChanged;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Adds the listeners; can be called again after another load.</summary>
    public void Listen()
    {
        // The manager calls Listen on each load. Without this removal a second load could register
        // the handlers twice, and a step such as RankFalldown would then run twice in one morning.
        StopListening();
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshZero, OnMidnight);
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshFour, OnFourAm);
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshMondayFour, OnMondayFourAm);
        MsgDispatcher.AddEventListener(MyGlobalEventType.PvpDailyUpdateTime, OnMatchDayStarted);
    }

    public void StopListening()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshZero, OnMidnight);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshFour, OnFourAm);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshMondayFour, OnMondayFourAm);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.PvpDailyUpdateTime, OnMatchDayStarted);
    }

    /// <summary>
    /// Updates the home screen and the top window after a new day or week has begun.
    /// To be called a second later, because some features begin their day just after four in the morning.
    /// </summary>
    public void RefreshScreensIfPeriodChanged()
    {
        if (!hasPeriodChanged)
            return;
        // Cleared before the refresh, so that a period change set off by the refresh itself is
        // kept for the next tick.
        hasPeriodChanged = false;
        RunSafely(static () => UIOrderManager.Instance.WakeTopWindow(), static () => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change));
    }

    private void OnMidnight(object?[]? args) => RunPeriodResets(
        static () => DailyDataManager.Instance.ResetCosDailyMission(),
        static () => DailyDataManager.Instance.ResetDailyTasks(),
        ResetSweepCounts,
        ResetDailyLimits,
        static () => ResourceChallengeControl.I.ResetChallengeTimes(),
        static () => DailyPackControl.I.SetPPRewardState(),
        static () => DailyPackControl.I.ResetVideoSteps(),
        static () => ConPackControl.I.ResetRewardTimes(),
        static () => PieceStoreControl.I.ResetFreeState(),
        static () => PieceStoreControl.I.ResetPiecePackState(),
        static () => DailyPackControl.I.ResetReChargeTag(),
        static () => PilotStoreControl.I.ResetFreeState(),
        static () => PilotStoreControl.I.ResetPilotPackState(),
        static () => DailyPackControl.I.SendMissedPrivilegeRewards());

    private void OnFourAm(object?[]? args) => RunPeriodResets(
        static () => RankingControl.I.RankFalldown(),
        static () =>
        {
            // Both values must be reset. The manager adds one to its own counter each second and
            // writes it to the play data, so if only the saved value became 0, a counter of 5000
            // would overwrite it with 5001 a second later.
            CountdownManager.Instance.OnlineTime = 0;
            PlayDataControl.SetData(StrConst.OnlineTime, 0);
            OnlineTimeControl.I.InitOnlineRewards();
        },
        static () => DailyPackControl.I.ResetDayAndADPack(),
        static () => ExploreSystemControl.DataFacade.ResumeFuel(),
        static () =>
        {
            // While this countdown is missing, the flag keeps its value past four in the morning.
            // The return leaves only this step, not the whole list.
            if (!CountdownManager.Instance.CheckCDExist(MyGlobalEventType.CD_LoginRewardHasShow))
                return;
            DailyDataControl.SetData(StrConst.TodayRewardsHasShow, 0);
            LoginRewardControl.I.UIRefresh();
        });

    private void OnMondayFourAm(object?[]? args) => RunPeriodResets(
        static () => PvpMatchControl.I.ResetSurPvpRewards(),
        static () => PvpMatchControl.I.SetSurPvpWinTime(0),
        static () => PvpMatchControl.I.SurInitPvpRankScore());

    // Ranked matches begin their day at four in the morning UTC, which is another hour for most players.
    // Without this, an open window would still show the old day.
    private void OnMatchDayStarted(object?[]? args) => hasPeriodChanged = true;

    private void RunPeriodResets(params ReadOnlySpan<Action> refreshes)
    {
        hasPeriodChanged = true;
        RunSafely(refreshes);
    }

    /// <summary>
    /// Overwrites what is left from yesterday, so unused tries don't add up. The limits from
    /// UserIdentityManager are those that apply at the moment of the reset.
    /// </summary>
    private static void ResetDailyLimits()
    {
        DailyDataControl.SetData(StrConst.D_ADGoldTimes, Constants.ShopGoldWatchTimes);
        DailyDataControl.SetData(StrConst.DailySourceResetCount, UserIdentityManager.GetData(IdentityValueKind.DailySourceRefresh));
        DailyDataControl.SetData(StrConst.DailyEnergyObtainCount, UserIdentityManager.GetData(IdentityValueKind.DailyEnergyObtain));
        DailyDataControl.SetData(StrConst.DailyFuelObtainCount, UserIdentityManager.GetData(IdentityValueKind.DailyFuelObtain));
        DailyDataControl.SetData(StrConst.ShipLevelUpADCount, Constants.ShipAdUpgradeMax);
        DailyDataControl.SetData(StrConst.WingmanLevelUpADCount, Constants.WingmanAdUpgradeMax);
        DailyDataControl.SetData(StrConst.EquipLevelUpADCount, Constants.PartAdUpgradeMax);
        DailyDataControl.SetData(MyGlobalEventType.CD_BattleBuffFreeTime, UserIdentityManager.GetData(IdentityValueKind.BattleBuffTime));
        PlayDataControl.SetData(StrConst.MilitaryRankGetExpCount, 5);
        PlayDataControl.SetData(StrConst.ExploreChapterChangeCount, 1);
        PlayDataControl.SetData(StrConst.ExploreChapterADChangeCount, 5);
        // Comes last, so that the new limits are already stored when the red dot is notified.
        RedDotCtr.I.NotifyAll(RedDotType.Shop_Special);
    }

    /// <summary>
    /// Writes one zero for each mission in each mode, so 10 missions and 3 modes would give 30
    /// values. The modes come from the enum, so a new one is included without a change here.
    /// RunSafely guards this method as a whole: a failure midway leaves the remaining counts as
    /// they were.
    /// </summary>
    private static void ResetSweepCounts()
    {
        foreach (var chapter in ChapterDictionary.GetParamList())
            foreach (var mission in chapter.Missions)
                foreach (var mode in Enum.GetValues<MissionMode>())
                    DailyDataControl.SetData(StrConst.DailySweepCount + PlayDataManager.GetMissionIdByMode(mission, mode), 0);
    }

    // A feature that throws must not stop those after it, because their next refresh is a day away.
    private static void RunSafely(params ReadOnlySpan<Action> refreshes)
    {
        // Runs the steps in the order of the list, each with its own catch.
        foreach (var refresh in refreshes)
        {
            try
            {
                refresh();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "A daily or weekly refresh failed");
            }
        }
    }
}
