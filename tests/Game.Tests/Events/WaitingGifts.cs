/*
 * Claims the waiting rewards of logins, online time, tasks, the pass, the fund and current events
 * in one call to TakeAll. The order matters, because some claims make others possible. The wheel
 * is left out, since its prize is drawn.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Takes all rewards that wait for the player, except those that are drawn at random.</summary>
internal static class WaitingGifts
{
    private static IEnumerable<ActivityInfo> CurrentEvents => ActivitySystem.I.Activitys.Values.SelectMany(static kind => kind);

    public static void TakeAll()
    {
        SevenDayLoginControl.I.RecordLoginToday();
        SevenDayLoginControl.I.GetRewardsByDay();
        var week = LoginRewardControl.I;
        // The var pattern is always true and stands last, so the state is set and today is
        // assigned once both checks before it have passed.
        if (week.IsFirstWeekOver && week.CanClaimTodayReward() && week.SetLoginRewardStateByTime() is var today)
            week.ClaimReward(today, TempDataManager.SplitRewards(week.GetRewardsBySeriesID()[today].rewards)[0], default);

        // Sets an hour of online time, and the next call lets the control take notice before the
        // rewards are claimed.
        CountdownManager.Instance.OnlineTime = 3600;
        OnlineTimeControl.I.CheckDataChange();
        OnlineTimeControl.I.ObtainRewards(isDoubled: false);

        var sign = SevenDailySignControl.I;
        sign.UpdateCurrentDay();
        sign.FinishMissionsByDay();
        SevenSignMissionDictionary.GetParamList().ForEach(mission => sign.TryGetMissionReward(mission.id));
        SevenSignScoreDictionary.GetParamList().ForEach(box => sign.TryGetExtraReward(box.id));

        // Tasks come first, because their points open the boxes and claiming them also counts
        // towards an achievement.
        TasksControl.I.ObtainAllDailyTasks();
        ActivityLevelDictionary.GetParamList().ForEach(TasksControl.I.ObtainBox);
        TasksControl.I.ObtainAllAchievements();
        GameHistoryControl.I.CheckFinish();
        GameHistoryControl.I.OneClickCollections();

        // Missions bring points and so can raise CurLv, which is why they are claimed before the
        // levels.
        PassCheckControl.I.CheckMissionObtain();
        for (var level = 1; level <= PassCheckControl.I.CurLv; level++)
            PassCheckControl.I.ReceiveReward(level, byVideo: false);
        PassFundControl.GetAllReward();

        // Works on a copy, because claiming could change the collection, and a foreach over a
        // changed collection throws.
        foreach (var activity in CurrentEvents.ToArray())
            TakeEventRewards(activity);
    }

    private static void TakeEventRewards(ActivityInfo activity)
    {
        var calls = CallOfShipActControl.I;
        // Kinds of events without a case are passed over.
        switch (activity)
        {
            case ActivityInfo_CallOfShip call:
                if (calls.CheckDailyMissionFinish())
                    call.DailyIds.FindAll(id => calls.GetDailyMissinState(id) == ShipGoals.ReachedState).ForEach(calls.ClaimDailyMissionRewardsById);
                calls.TryBuyPack(call.PackIds[0]);
                break;
            case ActivityInfo_Piece piece:
                piece.MissionIds.ToList().ForEach(id => PieceActControl.I.TryClaimMissionRewards(piece, ActPieceMissionDictionary.GetParam(id)!));
                PieceActControl.I.TryFinishPayMission(piece.Id, ActPiecePayDictionary.GetParam(piece.PurchaseIds[0])!, 1);
                break;
            case ActivityInfo_ShipUpStar:
                UpstarActMissionDictionary.GetParamList().ForEach(goal => calls.TryClaimMissionRewards(goal));
                break;
        }
    }
}
