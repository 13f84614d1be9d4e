using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The rules of the event in which certain ships can be drawn (<see cref="ActivityInfo_CallOfShip"/>): its draws, packs, missions and shop.</summary>
public sealed partial class CallOfShipActControl : RichControlBase<CallOfShipActControl>
{
    public const string COSPackCount = "COSPackCount_";
    public const string COSPackCount_Cur = "COSPackCount_Cur";
    public const string COSPackCountState = "COSPackCountState";
    public const string COSShopBuyCount = "COSShopBuyCount_";

    private const int DefaultActivityId = 2;
    private const int SecondsPerWeek = 7 * 86_400;
    private const int FreePriceType = 0;
    private const int ItemPriceType = 1;
    private const int ProductPriceType = 2;
    private const int DailyLimitType = 0;
    private const int WeeklyLimitType = 1;

    /// <summary>The item with which the player pays for a draw.</summary>
    public static int BoxTokenId => ConfigMgr.Instance.constSettingConfig.COSBoxTokenId;

    /// <summary>The item with which the player pays in the event's shop.</summary>
    public static int ShopTokenId => ConfigMgr.Instance.constSettingConfig.COSShopTokenId;

    /// <summary>The running event in which ships can be drawn; null if there is none.</summary>
    public ActivityInfo_CallOfShip? ActivityInfo_Call
        => (ActivitySystem.I.GetTargetActivityInfo(DefaultActivityId)
            ?? ActivitySystem.I.GetTargetActivityInfoByType(ActType.CallOfShip)) as ActivityInfo_CallOfShip;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public override void DefaultListener() => RegListener(MyGlobalEventType.CosWeekPackRefresh, _ => ResetWeekPack());

    public override void InitAfterLogin() => SwitchListener(true);

    public bool CheckActEnable() => ActivityInfo_Call is not null;

    /// <summary>The seconds until the event closes.</summary>
    public int GetLastTime() => SecondsUntil(ActivityInfo_Call?.ActivityCloseTime);

    /// <summary>Returns the midnight with which today began.</summary>
    public long GetStartTime() => DateTools.GetZeroToday(ServerControl.GetServerTimeLocal());

    /// <summary>The running event in which this ship can be drawn; null if there is none.</summary>
    public ActivityInfo_CallOfShip? GetActInfoByShipId(int shipId)
        => ActivityInfo_Call is { } activity && activity.callOfShipIds.Contains(shipId) ? activity : null;

    public int GetPackCount(int packId) => PlayDataControl.GetData(COSPackCount + packId);

    public void SetPackCount(int packId, int count) => PlayDataControl.SetData(COSPackCount + packId, count);

    /// <summary>Returns 1 if the player can't get the pack any more, otherwise 0.</summary>
    public int GetPackState(int packId) => PlayDataControl.GetData(COSPackCountState + packId);

    public void SetPackState(int packId) => PlayDataControl.SetData(COSPackCountState + packId, CheckPackEnable(packId) ? 0 : 1);

    public CallOfShipActPack? GetActPackInfoById(int packId) => CallOfShipActPackDictionary.GetParam(packId);

    public bool CheckPackEnable(int packId) => GetActPackInfoById(packId) is { } pack && GetPackCount(packId) < pack.DailyCount;

    /// <summary>Whether there is a free pack that the player can take.</summary>
    public bool CheckFreePack() => CountClaimableFreePacks() > 0;

    public int CountClaimableFreePacks()
        => ActivityInfo_Call?.PackIds.Count(id => GetActPackInfoById(id) is { Type: [FreePriceType, ..] } && GetPackCount(id) == 0) ?? 0;

    /// <summary>The price of the pack; null if it is free.</summary>
    public static UserItemData? GetPrice(CallOfShipActPack pack) => pack.Type switch
    {
        [ItemPriceType, var item, var count, ..] => new UserItemData(item, count),
        [ProductPriceType, var product, ..] => ProductControl.I.GetPrice(product),
        _ => null,
    };

    /// <summary>Gives a pack to the player if it is free; otherwise, lets the player pay for it.</summary>
    public void TryBuyPack(int packId)
    {
        if (!CheckPackEnable(packId))
            return;
        PlayDataControl.SetData(COSPackCount_Cur, packId);
        var pack = GetActPackInfoById(packId)!;
        switch (pack.Type)
        {
            case [ProductPriceType, var product, ..]:
                ProductControl.I.Buy(product);
                break;
            case [ItemPriceType, ..] when GetPrice(pack) is { } price && UserItemControl.TryUseItem(ItemWayInfo.Default, price, showLack: true):
                GiveBoughtPack();
                break;
            case [FreePriceType, ..]:
                VideoGifts.RecordFreeGift();
                GiveBoughtPack();
                break;
        }
    }

    /// <summary>Gives the pack that the player has chosen last and has now paid for.</summary>
    public void GiveBoughtPack()
    {
        var packId = PlayDataControl.GetData(COSPackCount_Cur);
        PlayDataControl.AddData(COSPackCount + packId, 1);
        SetPackState(packId);
        RedDotCtr.I.NotifyAll([RedDotType.CosFreePack, RedDotType.Event]);
        if (GetActPackInfoById(packId) is { } pack)
            TempDataManager.Instance.ShowAndGive(pack.rewards, ItemWayInfo.Default);
    }

    public int GetShopItemBuyCount(int shopId) => PlayDataControl.GetData(COSShopBuyCount + shopId);

    public bool CheckCanBuy(int shopId)
        => CallOfShipActShopDictionary.GetParam(shopId) is { } goods && (goods.LimitCount == 0 || GetShopItemBuyCount(shopId) < goods.LimitCount);

    public void TryBuyItemFromShop(int shopId)
    {
        if (!CheckCanBuy(shopId))
            return;
        var goods = CallOfShipActShopDictionary.GetParam(shopId)!;
        if (!HasEnoughItemsOrNotify(goods.Consume[0], goods.Consume[1]) || !UserItemControl.TryUseItem(ItemWayInfo.Default, goods.Consume, showLack: true))
            return;
        PlayDataControl.AddData(COSShopBuyCount + shopId, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_COSShopCount, 1);
        TempDataManager.Instance.ShowAndGive(goods.item, ItemWayInfo.Default);
    }

    /// <summary>Draws a number of times, and adds the items to the rewards that will be shown to the player.</summary>
    /// <returns>The items; none if the player can't pay, and then nothing is taken.</returns>
    public List<UserItemData> TryAddBoxRewards(UniversalDrawType type, int count)
    {
        if (UniversalDrawControl.I.GetOrignalDrawConfig(type) is not { } draw || !HasEnoughItemsOrNotify(draw.PayId, count))
            return [];
        if (!UserItemControl.TryUseItem(ItemWayInfo.Default, draw.PayId, count, showLack: true))
            return [];
        var rewards = UniversalDrawControl.I.DrawRewards(type, count);
        if (rewards.Count == 0)
            return [];
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_COSBoxCount, count);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        TempDataManager.Instance.ReserveFor<CallOfShipUI>();
        var drawn = PlayDataControl.GetData(nameof(PlayEvent.A_COSBoxCount));
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.CallOfShipBox, $"{drawn}", "", "", "", "");
        return rewards;
    }

    /// <summary>Resets everything except the goals for ships, whose rewards can be taken only once.</summary>
    public void ResetAllAct()
    {
        UniversalDrawControl.I.ResetPoolProgress(UniversalDrawType.Activity_BaiHu);
        UniversalDrawControl.I.ResetPoolProgress(UniversalDrawType.Activity_QingLong);
        ResetPackCounts(static _ => true);
        foreach (var mission in CallOfShipMissionDictionary.GetParamList())
            SetDailyMissionState(mission.id, ShipGoals.UnreachedState);
        ResetActShop();
        RegisetPackCD();
    }

    public void ResetActShop()
    {
        foreach (var goods in CallOfShipActShopDictionary.GetParamList())
            PlayDataControl.SetData(COSShopBuyCount + goods.id, 0);
    }

    public void ResetDailyPack() => ResetPackCounts(static pack => pack.LimitType == DailyLimitType);

    public void ResetWeekPack() => ResetPackCounts(static pack => pack.LimitType == WeeklyLimitType);

    /// <summary>Starts the countdown after which the weekly packs are available again. The week is counted from today.</summary>
    public void RegisetPackCD()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.CallOfShipMainUI, showMessage: false))
            return;
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CosWeekPackCD);
        var weekEnd = GetStartTime() + SecondsPerWeek;
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CosWeekPackCD, weekEnd, MyGlobalEventType.CosWeekPackRefresh, [], SecondsPerWeek);
    }

    private static int SecondsUntil(long? time) => time is { } end ? (int)Math.Clamp(end - ServerControl.GetServerTimeLocal(), 0, int.MaxValue) : 0;

    private static bool HasEnoughItemsOrNotify(int item, int count)
    {
        if (UserItemControl.GetItemNum(item) >= count)
            return true;
        EasyFunction.ShowMessage(LangText.GetFormat("callOfShipTip1", LangText.GetText(STRItemDictionary.GetParam(item)?.Name ?? "")));
        return false;
    }

    private static void ResetPackCounts(Predicate<CallOfShipActPack> isMeant)
    {
        foreach (var pack in CallOfShipActPackDictionary.GetParamList().FindAll(isMeant))
        {
            PlayDataControl.SetData(COSPackCount + pack.id, 0);
            PlayDataControl.SetData(COSPackCountState + pack.id, 0);
        }
    }
}
