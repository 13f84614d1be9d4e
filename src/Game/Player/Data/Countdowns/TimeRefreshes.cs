/*
 * Puts values back to their starting amounts when one of three countdown messages arrives. Listen
 * registers one handler per message, and each handler passes a list of actions to InTurn, which
 * runs them in order on the caller's thread. The actions write by string key, either to the daily
 * values (Today) or to the lasting numbers (Progress), or call the reset method of another
 * feature. Every write replaces the old value, so unused amounts don't carry over.
 */
namespace Proj_pavik;

/// <summary>What begins anew at midnight, at four in the morning and on Mondays.</summary>
internal sealed class TimeRefreshes
{
    /// <summary>
    /// RefreshDay sets these to 0. A value that starts the day with another amount belongs in
    /// RefreshAllowances instead.
    /// </summary>
    private static readonly string[] Counts =
    [
        StrConst.DailyEnter, StrConst.D_BattleItem,
        StrConst.D_MiddleBoxBuyCount, StrConst.D_MiddleBoxTenBuyCount, StrConst.D_LargeBoxBuyCount, StrConst.D_LargeBoxTenBuyCount,
        StrConst.D_EBoxSmallBuyCount, StrConst.D_EBoxMiddleBuyCount, StrConst.D_EBoxMiddleTenBuyCount, StrConst.D_EBoxLargeBuyCount,
        StrConst.CD_InsertAD, StrConst.EndlessRedDotHasShow, StrConst.ExploreHonorShopRefreshCount,
        StrConst.SurPvpShareFlag, StrConst.SurPvpDailyCount, StrConst.SurPvpDailyRewardCount,
    ];

    /// <summary>
    /// SetData on this object first looks for the key in the table TimerReset and logs an error if
    /// no row covers it. A key that is added to this class therefore needs a row there; an inactive
    /// one is enough.
    /// </summary>
    private static DailyDataControl Today => DailyDataControl.I;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Also again, after a further load.</summary>
    public void Listen()
    {
        // Without this, a second call could register each handler twice, and one message would
        // then run its refreshes twice.
        StopListening();
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshZero, RefreshDay);
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshFour, RefreshMorning);
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_TimeRefreshMondayFour, RefreshWeek);
    }

    public void StopListening()
    {
        // A delegate made from the same static method equals the one that Listen added, so no
        // reference has to be kept. A message added in Listen needs its counterpart here.
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshZero, RefreshDay);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshFour, RefreshMorning);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CD_TimeRefreshMondayFour, RefreshWeek);
    }

    /// <summary>
    /// The first two entries must keep their order. ResetCosDailyMission stores the counters'
    /// values as the new day's baseline, and ResetDailyTasks later reports today's login. With a
    /// login counter at 40, the baseline is 40 and the login makes it 41, so today's count is 1; a
    /// baseline taken afterwards would be 41 and hide the login.
    /// </summary>
    private static void RefreshDay(object?[]? args) => InTurn(
        static () => DailyDataManager.Instance.ResetCosDailyMission(),
        static () => DailyDataManager.Instance.ResetDailyTasks(),
        static () => Array.ForEach(Counts, static key => Today.SetData(key, 0)),
        RefreshSweeps,
        RefreshAllowances,
        static () => ResourceChallengeControl.I.ResetChallengeTimes(),
        static () => ConPackControl.I.ResetRewardTimes(),
        static () => PieceStoreControl.I.ResetFreeState(),
        static () => PieceStoreControl.I.ResetPiecePackState(),
        static () => DailyPackControl.I.ResetReChargeTag(),
        static () => PilotStoreControl.I.ResetFreeState(),
        static () => PilotStoreControl.I.ResetPilotPackState());

    private static void RefreshMorning(object?[]? args) => InTurn(
        static () => RankingControl.I.RankFalldown(),
        static () =>
        {
            // The online time is held in two places. Both go to 0 together, before the rewards are
            // set up again, so that they don't disagree.
            CountdownManager.Instance.OnlineTime = 0;
            Progress.SetData(StrConst.OnlineTime, 0);
            OnlineTimeControl.I.InitOnlineRewards();
        },
        static () =>
        {
            // The key ends in the name of the enum member, so renaming that member would also
            // change the key. The message follows the write, so its receivers can already read the
            // 5.
            Give(StrConst.EquipmentBoxPrefix + nameof(SupplyType.EquipmentBoxSmall), 5, RedDotType.Shop_EquipmentBoxFree);
            MsgDispatcher.SendMessage("RefreshEquipmentBox");
        },
        static () =>
        {
            Give(StrConst.RedDot_ADPack, 1);
            Give(StrConst.RedDot_VIPPack, 1);
            DailyPackControl.I.ResetDayAndADPack();
        },
        static () => ExploreDataFacade.Instance.ResumeFuel(),
        static () =>
        {
            // This return leaves only the present action; InTurn still goes on to the next one.
            if (!CountdownManager.Instance.CheckCDExist(MyGlobalEventType.CD_LoginRewardHasShow))
                return;
            Today.SetData(StrConst.TodayRewardsHasShow, 0);
            LoginRewardControl.I.UIRefresh();
        },
        static () =>
        {
            // The red dot is notified although the count is 0, because Give looks at the kind of
            // dot and not at the count.
            Give(StrConst.LuckyDraw_DailyCostCount, 0, RedDotType.LuckyDrawFree);
            Today.SetData(StrConst.InfinityBoxCount, 0);
        });

    /// <summary>
    /// The score is replaced, not adjusted: 1400 and 600 both become 1000.
    /// </summary>
    private static void RefreshWeek(object?[]? args) => InTurn(
        static () => PvpMatchControl.I.ResetSurPvpRewards(),
        static () => PvpMatchControl.I.SetSurPvpWinTime(0),
        static () => Progress.SetData("SurPvpScore", 1000));

    /// <summary>
    /// Limits from the settings and from UserIdentityManager are read at the moment of the refresh
    /// and stored as plain numbers.
    /// </summary>
    private static void RefreshAllowances()
    {
        Give(StrConst.D_ADGoldTimes, Constants.ShopGoldWatchTimes);
        Give(StrConst.FreeDiamondLastNum, 5, RedDotType.Shop_DiamondFree);
        Give(StrConst.DailySourceResetCount, UserIdentityManager.GetData(IdentityValueKind.DailySourceRefresh));
        Give(StrConst.SmallBoxLeftNum, 5, RedDotType.Shop_SupplyBoxFree);
        Give(StrConst.DailyEnergyObtainCount, UserIdentityManager.GetData(IdentityValueKind.DailyEnergyObtain));
        Give(StrConst.DailyFuelObtainCount, UserIdentityManager.GetData(IdentityValueKind.DailyFuelObtain));
        Give(StrConst.ActivityWheelTime, 1);
        Give(StrConst.ActivityWheelADTime, 1);
        // The number is appended to the name, not added: the two keys end in 0 and 1, each with
        // its own red dot.
        Give(StrConst.DailyChallengeCount + 0, 2, RedDotType.Endless_PlayTime);
        Give(StrConst.DailyChallengeCount + 1, 2, RedDotType.Boss_PlayTime);
        Give(StrConst.DailyADChallengeBossCount, 2);
        Give(StrConst.DailyGetExpLeftTimes, 5);
        Give(StrConst.ShipLevelUpADCount, Constants.ShipAdUpgradeMax);
        Give(StrConst.WingmanLevelUpADCount, Constants.WingmanAdUpgradeMax);
        Give(StrConst.EquipLevelUpADCount, Constants.PartAdUpgradeMax);
        Give(StrConst.LTDailyTimes, 2);
        Give(MyGlobalEventType.CD_BattleBuffFreeTime, UserIdentityManager.GetData(IdentityValueKind.BattleBuffTime));
        // These three are kept among the lasting numbers, so they must be read through
        // PlayDataControl; DailyDataControl would look in another store.
        Progress.SetData(StrConst.MilitaryRankGetExpCount, 5);
        Progress.SetData(StrConst.ExploreChapterChangeCount, 1);
        Progress.SetData(StrConst.ExploreChapterADChangeCount, 5);
    }

    /// <summary>
    /// Writes one key for each mission in each mode, so 10 missions give 10 keys per mode. A new
    /// member of MissionMode is included without a change here.
    /// </summary>
    private static void RefreshSweeps()
    {
        foreach (var chapter in ChapterDictionary.GetParamList())
            foreach (var mission in chapter.Missions)
                foreach (var mode in Enum.GetValues<MissionMode>())
                    Today.SetData(StrConst.DailySweepCount + PlayDataManager.GetMissionIdByMode(mission, mode), 0);
    }

    /// <summary>
    /// Stores the amount before it notifies the red dot, so that a check made in response finds the
    /// new value.
    /// </summary>
    private static void Give(string key, int count, RedDotType redDot = RedDotType.None)
    {
        Today.SetData(key, count);
        if (redDot != RedDotType.None)
            RedDotCtr.I.NotifyAll(redDot);
    }

    // The next turn is a day away: one feature that fails does not take it from those after it.
    private static void InTurn(params ReadOnlySpan<Action> refreshes)
    {
        foreach (var refresh in refreshes)
        {
            // Each entry succeeds or fails as a whole: when one of its steps throws, its remaining
            // steps are skipped. Steps that must not depend on each other need entries of their
            // own.
            try
            {
                refresh();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "a refresh of the day or week");
            }
        }
    }
}
