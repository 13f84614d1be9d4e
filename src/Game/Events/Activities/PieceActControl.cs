namespace Proj_pavik;

/// <summary>The rules of events for one ship: its goals, and offers that open one after another.</summary>
public sealed class PieceActControl : RichControlBase<PieceActControl>
{
    private const string MissionStateKeyPrefix = "PieceActiveM_";
    private const int FreePriceType = 0;
    private const int VideoPriceType = 1;
    private const int ItemPriceType = 2;
    private const int ProductPriceType = 3;
    private const int FirstOfferIndex = 1;
    private const int ShipOfferGroupId = 1;
    private const int SecondsPerDay = 86_400;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    public int GetMissionState(int activityId, int missionId) => PlayDataControl.GetData(GetMissionKey(activityId, missionId));

    public void SetMissionState(int activityId, int missionId, int state) => PlayDataControl.SetData(GetMissionKey(activityId, missionId), state);

    /// <inheritdoc cref="ShipGoals.CheckAndMarkReached"/>
    public bool CheckMissionFinish(ActivityInfo_Piece activity, ActPieceMission mission)
        => ShipGoals.CheckAndMarkReached(mission, GetMissionKey(activity.Id, mission.id));

    /// <summary>Updates the saved states of the goals, because the ship may have reached some of them.</summary>
    public void InitMissionState(ActivityInfo_Piece activity)
    {
        foreach (var id in activity.MissionIds)
            ShipGoals.UpdateState(ActPieceMissionDictionary.GetParam(id), GetMissionKey(activity.Id, id));
        activity.SortMissionIds();
    }

    /// <summary>Returns whether the player can take the reward of a goal. Goals that the ship has just reached count as well.</summary>
    public bool CheckRewardsCanGet(ActivityInfo_Piece activity) => CountClaimableRewards(activity) > 0;

    public int CountClaimableRewards(ActivityInfo_Piece activity) => activity.MissionIds.Count(id =>
        ActPieceMissionDictionary.GetParam(id) is { } mission
            && CheckMissionFinish(activity, mission)
            && GetMissionState(activity.Id, id) == ShipGoals.ReachedState);

    /// <summary>Gives the reward of a goal, if the goal is reached and the reward isn't taken yet.</summary>
    public bool TryClaimMissionRewards(ActivityInfo_Piece activity, ActPieceMission mission)
    {
        if (!ShipGoals.TryClaim(mission, GetMissionKey(activity.Id, mission.id)))
            return false;
        activity.SortMissionIds();
        return true;
    }

    /// <inheritdoc cref="ActivityInfo.ClaimRemainingRewards"/>
    public int[] ClaimRemainingRewards(ActivityInfo_Piece activity)
        => [.. activity.MissionIds.Select(ActPieceMissionDictionary.GetParam).OfType<ActPieceMission>()
            .Where(mission => ShipGoals.TryMarkClaimed(mission, GetMissionKey(activity.Id, mission.id))).SelectMany(static mission => mission.Rewards)];

    public List<UserItemData> GetMissionRewardsList(int missionId)
        => TempDataManager.SplitRewards(ActPieceMissionDictionary.GetParam(missionId)?.Rewards ?? []);

    /// <summary>Leads the player to the screen where the goal can be reached, or sells the ship to the player.</summary>
    public void MissionJump(ActPieceMission mission)
    {
        switch (mission.JumpID)
        {
            case [var product, ..] when mission.Type == ShipMission.Own:
                ProductControl.I.Buy(product);
                break;
            case [var screen]:
                ShipGoals.OpenGoalScreen(mission, screen);
                break;
            case [var way, var argument, ..] when JumpUICheckDictionary.GetParam(way) is { } place:
                if (ConPackControl.I.GetShipMax(ShipOfferGroupId) is not -1 and var offer)
                    ConPackControl.I.RemoveLTC(offer);
                MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, place.EnumCount, argument);
                break;
        }
    }

    /// <inheritdoc cref="ShipGoals.SortByState"/>
    public List<int> SortMissionList(int activityId, List<int> missionIds) => ShipGoals.SortByState(missionIds, id => GetMissionState(activityId, id));

    public void ResetActiveMissionState(ActivityInfo_Piece activity)
        => activity.MissionIds.ForEach(id => SetMissionState(activity.Id, id, ShipGoals.UnreachedState));

    /// <summary>The last offer that is open, counted from 1.</summary>
    public int GetPayMissionIndex(int activityId) => PlayDataControl.GetData(StrConst.PieceActMisUnlockIndes + activityId);

    public void SetPayMissionIndex(int activityId, int index) => PlayDataControl.SetData(StrConst.PieceActMisUnlockIndes + activityId, index);

    public bool CheckMissionUnlock(int activityId, int position) => GetPayMissionIndex(activityId) >= position;

    /// <summary>How many times the offer was taken.</summary>
    public int GetPayMissionState(int activityId, int payId) => PlayDataControl.GetData(GetOfferKey(activityId, payId));

    public void SetPayMission(int activityId, int payId, int count) => PlayDataControl.SetData(GetOfferKey(activityId, payId), count);

    public void AddPayMission(int activityId, int payId) => PlayDataControl.AddData(GetOfferKey(activityId, payId), 1);

    /// <summary>Whether the player has taken the offer as often as possible.</summary>
    public bool CheckPayMissionFinish(int activityId, ActPiecePay offer)
        => offer.PurchaseType is >= FreePriceType and <= ProductPriceType && GetPayMissionState(activityId, offer.id) >= offer.MaxCount;

    public List<UserItemData> GetPayMissionRewards(int payId) => TempDataManager.SplitRewards(ActPiecePayDictionary.GetParam(payId)?.Rewards ?? []);

    /// <summary>Resets the offers that aren't open yet. The player can't have taken them, even if the saved data say so.</summary>
    public void InitPayMissionState(ActivityInfo_Piece activity)
    {
        var open = Math.Max(FirstOfferIndex, GetPayMissionIndex(activity.Id));
        SetPayMissionIndex(activity.Id, open);
        foreach (var id in activity.PurchaseIds.Skip(open))
            SetPayMission(activity.Id, id, 0);
    }

    /// <summary>Returns the price of an offer; null if the player gets it for free or for watching a video.</summary>
    public static UserItemData? GetPrice(ActPiecePay offer) => offer.PurchaseType switch
    {
        ItemPriceType => new UserItemData(offer.PurchaseParam[0], offer.PurchaseParam[1]),
        ProductPriceType => ProductControl.I.GetPrice(offer.PurchaseParam[0]),
        _ => null,
    };

    /// <summary>Gives the offer, or lets the player pay for it first.</summary>
    /// <param name="position">The position of the offer in the list of the event, from 1 on.</param>
    /// <returns>False if nothing was given and no payment has begun.</returns>
    public bool TryFinishPayMission(int activityId, ActPiecePay offer, int position)
    {
        if (!CheckMissionUnlock(activityId, position) || CheckPayMissionFinish(activityId, offer))
            return false;
        PlayDataControl.SetData(StrConst.PieceActivePayId, activityId);
        PlayDataControl.SetData(StrConst.PieceActivePayMissionId, offer.id);
        PlayDataControl.SetData(StrConst.PieceActivePayMissionUnlockIndex, position + 1);
        switch (offer.PurchaseType)
        {
            case ItemPriceType when !UserItemControl.I.TryUseItem(ItemWayInfo.Default, GetPrice(offer)!.Value, showLack: true):
                return false;
            case FreePriceType:
                VideoGifts.RecordFreeGift();
                GiveBoughtOffer();
                return true;
            // The player has already paid: the button showed the video before it called this method, and the first case above has taken the items.
            case VideoPriceType or ItemPriceType:
                GiveBoughtOffer();
                return true;
            case ProductPriceType:
                ProductControl.I.Buy(offer.PurchaseParam[0]);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Gives the offer that the player has chosen last and has now paid for, and opens the next one.</summary>
    public void GiveBoughtOffer()
    {
        var activityId = PlayDataControl.GetData(StrConst.PieceActivePayId);
        var offer = PlayDataControl.GetData(StrConst.PieceActivePayMissionId);
        var next = PlayDataControl.GetData(StrConst.PieceActivePayMissionUnlockIndex);
        AddPayMission(activityId, offer);
        if (next - GetPayMissionIndex(activityId) == 1)
        {
            SetPayMissionIndex(activityId, next);
            MsgDispatcher.SendMessage(MyGlobalEventType.pieceActPayItmeRefresh, next);
        }

        if (ActPiecePayDictionary.GetParam(offer) is { } row)
            TempDataManager.Instance.ShowAndGive(row.Rewards, ItemWayInfo.Default);
    }

    public void ResetPayMissionRewards(ActivityInfo_Piece activity)
    {
        SetPayMissionIndex(activity.Id, FirstOfferIndex);
        activity.PurchaseIds.ForEach(id => SetPayMission(activity.Id, id, 0));
    }

    /// <inheritdoc cref="ActivitySystem.GetLastTime"/>
    public int GetLastTime(int activityId) => ActivitySystem.I.GetLastTime(activityId);

    /// <summary>The running event about this ship; null if there is none.</summary>
    public ActivityInfo_Piece? FindActByShipID(int shipId)
        => ActivitySystem.I.Activitys.GetValueOrDefault(ActType.Piece)?.OfType<ActivityInfo_Piece>().FirstOrDefault(activity => activity.ShipId == shipId);

    /// <summary>Keeps the window of an event from opening by itself for a day.</summary>
    public void SuppressPopUpForDay(int activityId)
    {
        var pause = MyGlobalEventType.CD_ActJump_ + activityId;
        CountdownControl.I.RemoveCDData(pause);
        CountdownControl.I.RegisterCDData(pause, CountdownManager.UnitTime + SecondsPerDay, pause, []);
    }

    /// <summary>Lets the window of the event open by itself at home, and then not again for a day.</summary>
    public void RegistPop(ActivityInfo_Piece activity) => PopUpManager.Instance.RegistPopUpPages(PopUpEnum.Activity_Piece_Baihu, () =>
    {
        PlayDataControl.SetData(StrConst.ActivePopUp + activity.Id, 1);
        SuppressPopUpForDay(activity.Id);
        activity.JumpToUI();
    }, onHide: null, first: false, isOffer: true);

    private static string GetMissionKey(int activityId, int missionId) => $"{MissionStateKeyPrefix}{activityId}_{missionId}";

    private static string GetOfferKey(int activityId, int payId) => $"{StrConst.PieceActiveP_}{activityId}_{payId}";
}
