using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Condition packs: offers for a limited time after certain actions of the player. The packs of a group share a window and a button at home.</summary>
public sealed partial class ConPackControl : RichControlBase<ConPackControl>
{
    private const int ShipGroupId = 1;
    private const int MaxOtherGroups = 2;
    private const int MaxPacksPerGroup = 3;

    // Values of ConUIID in this range stand for the window of a first purchase, which this game doesn't have.
    private const int FirstPurchaseMinUiId = 11;
    private const int FirstPurchaseMaxUiId = 12;

    private const string OfferCountKeyPrefix = MyGlobalEventType.CD_LTConditionCount + "_";

    private readonly Dictionary<PlayEvent, List<LTConditionReward>> triggerIndex = [];
    private readonly OrderedDictionary<int, List<LTConditionReward>> activeGroups = [];
    private int currentGroup = ShipGroupId;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static CountdownControl CountdownControl => CountdownControl.I;

    /// <summary>How often the player has bought the product since its count was last reset, see <see cref="LTConditionReward.IsRefresh"/>.</summary>
    public static int GetLTCBuyTime(int product)
        => ProductControl.GetBoughtCount(product) - DailyDataControl.GetData(StrConst.ProductBoughtCountPrefix + product);

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.UserData_PlayEvent, args => OnPlayEvent(args ?? []));
        RegListener(MyGlobalEventType.CD_LTConditionOver, static args => I.RemoveLTC(int.Parse(args.Read<string>(0, MyGlobalEventType.CD_LTConditionOver)!)));
        RegListener(MyGlobalEventType.EnterHome, _ => hasShownOffer = false);
    }

    public override void InitAfterLogin()
    {
        activeGroups.Clear();
        currentGroup = ShipGroupId;
        targetLTCId = 0;
        hasShownOffer = false;
        BuildTriggerIndex();
        RestoreActiveLTC();
        if (CustomInit)
            return;
        CustomInit = true;
        SwitchListener(true);
        ConPackDeveloperCommands.Register();
    }

    /// <summary>To be called at midnight: the purchases of some packs are counted from 0 again.</summary>
    public void ResetRewardTimes()
    {
        foreach (var row in LTConditionRewardDictionary.GetParamList().Where(static row => row.IsRefresh))
            DailyDataControl.SetData(StrConst.ProductBoughtCountPrefix + row.price, ProductControl.GetBoughtCount(row.price));
    }

    /// <summary>The groups with packs that are on offer.</summary>
    public List<int> GetAllLTCGroups() => [.. activeGroups.Keys];

    /// <summary>The ids of all packs on offer.</summary>
    public List<int> GetAllLTCKey() => [.. activeGroups.Values.SelectMany(static packs => packs).Select(static row => row.id)];

    /// <summary>How many packs the group offers.</summary>
    public int GetCount(int group) => activeGroups.TryGetValue(group, out var packs) ? packs.Count : 0;

    /// <summary>The pack at this position of the group; null if there is none.</summary>
    public LTConditionReward? GetLTConditionReward(int group, int index)
    {
        if (index < 0)
            Log.Error($"LTConditionReward index < 0, index = {index}");
        return activeGroups.TryGetValue(group, out var packs) ? packs.ElementAtOrDefault(Math.Max(0, index)) : null;
    }

    public LTConditionReward? GetFirstItem(int group) => GetLTConditionReward(group, 0);

    /// <summary>The id of the group's first pack; -1 for none.</summary>
    public int GetShipMax(int group) => GetFirstItem(group)?.id ?? -1;

    /// <summary>Whether this pack is on offer, or another one of its group that sells the same product.</summary>
    public bool CheckLTCEnable(int packId, int product)
        => FindPack(packId) is { } row
            && activeGroups.TryGetValue(row.groupID, out var packs)
            && packs.Exists(pack => pack.id == packId || pack.price == product);

    /// <summary>Whether <see cref="AddLTCByID"/> would show an offer.</summary>
    public bool CanAddLTC(int packId) => FindPack(packId) is { } row && (IsOnOffer(row) || CanAddLTC(row));

    /// <summary>Offers a pack without an action of the player, and shows it. If it is already on offer, only shows it.</summary>
    /// <returns>Whether the pack is on offer now.</returns>
    public bool AddLTCByID(int packId)
    {
        if (FindPack(packId) is not { } row)
            return false;
        if (IsOnOffer(row))
        {
            TryOpenConPackById(row);
            return true;
        }

        if (!AddLTC(row))
            return false;
        ShowLTC(isWanted: true);
        return true;
    }

    /// <summary>Ends the offer of a pack.</summary>
    public void RemoveLTC(int packId)
    {
        if (FindPack(packId) is not { } row)
            return;
        if (activeGroups.TryGetValue(row.groupID, out var packs) && packs.RemoveAll(pack => pack.id == packId) > 0)
        {
            // If this countdown went on, it would end the next offer of the same pack.
            CountdownControl.RemoveCDData(GetCountdownKey(packId));
            DailyDataControl.SetData(StrConst.LT_Reward + packId, 0);
            if (packs.Count == 0)
                activeGroups.Remove(row.groupID);
        }

        RefreshItem();
    }

    /// <summary>Gives the contents of a pack that the player has bought or earned, even if the offer has ended in the meantime.</summary>
    public void GivePlayerLTC(int packId)
    {
        if (FindPack(packId) is { } row)
            BuyLTC_AD(row);
    }

    /// <inheritdoc cref="GivePlayerLTC"/>
    public void BuyLTC_AD(LTConditionReward row)
    {
        RemoveLTC(row.id);
        TempDataManager.Instance.ShowAndGive(row.packDetail, new ItemWayInfo(ItemWay.产出_限时礼包, row.id));
    }

    /// <summary>The name of the countdown to the end of an offer.</summary>
    internal static string GetCountdownKey(int packId) => MyGlobalEventType.CD_LTConditionReward + packId;

    private static LTConditionReward? FindPack(int packId) => LTConditionRewardDictionary.Contain(packId) ? LTConditionRewardDictionary.GetParam(packId) : null;

    private static bool IsWithin(int[] bounds, int value)
        => bounds is not [var least, var most] || ((least < 0 || value >= least) && (most < 0 || value <= most));

    private static void RefreshItem()
    {
        RedDotCtr.I.NotifyAll(RedDotType.ConPack_NotTap);
        if (UIModule.GetUI<ConPackUI>() is { isInstance: true } window)
            window.MyRefresh();
        if (UIModule.GetUI<UserStateUI>() is { isInstance: true } home)
            home.ShowLTPackItem();
    }

    private bool IsOnOffer(LTConditionReward row) => activeGroups.TryGetValue(row.groupID, out var packs) && packs.Exists(pack => pack.id == row.id);

    private void BuildTriggerIndex()
    {
        triggerIndex.Clear();
        foreach (var kind in LTConditionRewardDictionary.GetParamList().GroupBy(static row => row.purchaseType))
            triggerIndex.Add(kind.Key, [.. kind]);
    }

    private void RestoreActiveLTC()
    {
        foreach (var row in LTConditionRewardDictionary.GetParamList().OrderBy(static row => row.id))
        {
            if (DailyDataControl.GetData(StrConst.LT_Reward + row.id) == 0)
                continue;
            if (CountdownControl.CheckCDExist(GetCountdownKey(row.id)))
                AddOffer(row);
            else
                DailyDataControl.SetData(StrConst.LT_Reward + row.id, 0);
        }
    }

    private void OnPlayEvent(object?[] play)
    {
        if (!IsAtHome && !GlobalConstData.CompairBattleStatus(BattleEnum.Loading))
            return;
        var kind = play.Read<PlayEvent>(0, MyGlobalEventType.UserData_PlayEvent);
        if (!triggerIndex.TryGetValue(kind, out var rows))
            return;
        shownGroup = -1;
        foreach (var row in rows.Where(row => ConPackCondition.IsMet(row, play)))
        {
            if (kind == PlayEvent.A_UseItemNotEnough)
                OfferForMissingItem(row);
            else
                TryOpenLTC(row, answersLack: false);
        }
    }

    // Returns whether the window with the offer opens.
    private bool TryOpenLTC(LTConditionReward row, bool answersLack)
    {
        if (CheckLTCEnable(row.id, row.price))
            return shownGroup != row.groupID && TryShowLTCGroup(row.groupID, row.id, answersLack);
        if (!DetermineInterpreter.Interpreter(row.Determines, all: true, ship: null)
            || !IsWithin(row.MValues, PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal))
            || !IsWithin(row.PValues, PlayDataControl.GetData(StrConst.PurchaseCount))
            || !IsWithin(row.ADValues, PlayDataControl.GetData(nameof(PlayEvent.A_AD_Insert)) + PlayDataControl.GetData(nameof(PlayEvent.A_AD_Watch)))
            || Utils_Random.GetRandom(1, 9999) > row.packWeight
            || PlayDataControl.GetData(OfferCountKeyPrefix + row.id) >= row.maxTimes
            || !AddLTC(row))
            return false;
        return TryPopUpOffer(answersLack);
    }

    private bool CanAddLTC(LTConditionReward row)
        => IsForSale(row)
            && row.ConUIID is not (FirstPurchaseMinUiId or FirstPurchaseMaxUiId)
            && !CheckLTCEnable(row.id, row.price)
            && HasRoomInGroup(row.groupID);

    private bool AddLTC(LTConditionReward row)
    {
        if (!CanAddLTC(row))
            return false;
        AddOffer(row);
        currentGroup = row.groupID;
        // An earlier offer of this pack may have left its countdown, which RegisterCDData wouldn't replace.
        CountdownControl.RemoveCDData(GetCountdownKey(row.id));
        CountdownControl.RegisterCDData(
            GetCountdownKey(row.id),
            CountdownManager.UnitTime + row.packAliveTime,
            MyGlobalEventType.CD_LTConditionOver,
            [$"{row.id}"]);
        PlayDataControl.AddData(OfferCountKeyPrefix + row.id, 1);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivtyUnlock, ActivityType.ConPack, $"{row.id}", row.mark);
        DailyDataControl.SetData(StrConst.LT_Reward + row.id, 1);
        RedDotCtr.I.NotifyAll(RedDotType.ConPack_NotTap);
        if (row.togetherID != 0 && FindPack(row.togetherID) is { } companion)
            AddLTC(companion);
        return true;
    }

    private bool IsForSale(LTConditionReward row)
    {
        if (row.maxCount == 0)
            CLog.Warning("pack maxCount == 0");
        else if (row.maxCount > 0 && GetLTCBuyTime(row.price) >= row.maxCount)
            CLog.Warning("sell out");
        else if (row.price != 0 && ProductControl.I.GetPrice(row.price) is null)
            Log.Error($"The condition pack {row.id} is not offered: there is no product {row.price} for sale.");
        else
            return row.PrePurchase.Chunk(2).All(need => (row.ResetPre ? GetLTCBuyTime(need[0]) : ProductControl.GetBoughtCount(need[0])) >= need[1]);
        return false;
    }

    // A pack with a ship can always be offered, unless another ship is on offer. For all others, the number of groups and of packs in a group is limited.
    private bool HasRoomInGroup(int group) => group == ShipGroupId
        ? GetCount(group) == 0
        : activeGroups.Keys.Count(other => other != group) <= MaxOtherGroups && GetCount(group) < MaxPacksPerGroup;

    private void AddOffer(LTConditionReward row)
    {
        if (activeGroups.TryGetValue(row.groupID, out var packs))
            packs.Add(row);
        else
            activeGroups.Add(row.groupID, [row]);
    }
}
