using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>The shop's boxes: their prices, their contents, and opening them. What comes out waits among the rewards until the player has seen it.</content>
public sealed partial class StoreControl
{
    /// <summary>The number of boxes that the player can open with one tap, for a price of their own.</summary>
    public const int BoxesAtOnce = 10;

    private const int FreeSmallBoxesPerDay = 5;

    /// <summary>Returns whether the player can still open a middle box for free. Only the first middle box of an account is free.</summary>
    public bool GetMiddleBoxFree() => PlayDataControl.GetData(StrConst.IsMiddleBoxFree) == 0;

    public void SetMiddleBoxNotFree()
    {
        PlayDataControl.AddData(StrConst.IsMiddleBoxFree, 1);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_SupplyBoxFree);
    }

    /// <summary>Whether the next box of that kind is free.</summary>
    public bool IsBoxFree(SupplyType box) => box switch
    {
        SupplyType.Free => DailyDataControl.GetSmallBoxFree() && DailyDataControl.GetData(StrConst.SmallBoxLeftNum) > 0,
        SupplyType.Advanced => GetMiddleBoxFree(),
        SupplyType.Ultimate => DailyDataControl.GetLargeBoxFree(),
        _ => false,
    };

    /// <summary>The price of that many boxes: keys if the player has enough for all of them, otherwise the normal price.</summary>
    public UserItemData GetBoxPrice(SupplyInfo box, int count)
    {
        if (box.KeyId > 0 && UserItemControl.I.GetItemNum(box.KeyId) >= count)
            return new UserItemData(box.KeyId, count);
        return new UserItemData(box.purchaseType, count == BoxesAtOnce ? box.DiamondConsumeTen : box.consume * count);
    }

    /// <summary>Draws items from a supply box.</summary>
    public List<UserItemData> GetSupplyReward(SupplyType box, int count)
        => SupplyInfoDictionary.GetParam((int)box) is { } row ? SupplyDraw.DrawFromSupplyBox(row, count) : [];

    /// <summary>Draws items from a box for equipment.</summary>
    public List<UserItemData> GetEquipBoxSupplyReward(SupplyType box, int count)
    {
        Utils_Log.LogBox($"开始抽取---类型: {box}, 数量: {count}");
        return SupplyInfoDictionary.GetParam((int)box) is { } row ? SupplyDraw.DrawFromEquipmentBox(row, count) : [];
    }

    /// <summary>How many items the next box of that kind contains.</summary>
    public int GetBoxNum(SupplyType box)
    {
        var numbers = SupplyInfoDictionary.GetParam((int)box)?.boxReward ?? [];
        var rest = Utils_Random.GetRandom(1, numbers.Where(static (_, i) => i % 2 == 1).Sum());
        for (var i = 0; i + 1 < numbers.Length; i += 2)
        {
            rest -= numbers[i + 1];
            if (rest <= 0)
                return numbers[i];
        }

        return 0;
    }

    /// <inheritdoc cref="SupplyDraw.GetNextExtension"/>
    public SupplyInfoEx? GetNextEquipSupplyInfoEx(SupplyType box)
        => SupplyInfoDictionary.GetParam((int)box) is { } row ? SupplyDraw.GetNextExtension(row) : null;

    /// <summary>Replaces some of the drawn items by better ones, which come from the kind of box that <paramref name="guaranteed"/> names.</summary>
    public void SetEndDeviceReward(int guaranteed, List<UserItemData> drawn, int count, SupplyType box)
    {
        Utils_Log.LogBox($"触发保底!!! 设置保底奖励， 数目为 {count}, 替换的卡池为 {box} ---");
        var better = GetSupplyReward((SupplyType)guaranteed, count);
        var places = RandomHelper.Randoms(Math.Min(better.Count, drawn.Count), 0, drawn.Count) ?? [];
        foreach (var (place, item) in places.Zip(better))
        {
            Utils_Log.LogBox($"替换为保底奖励--- 替换物品id: {drawn[place].ID}, 替换物品名称：{GetNote(drawn[place])} 设置保底奖励--- 物品id: {item.ID}, 物品名称：{GetNote(item)}");
            drawn[place] = item;
        }

        static string? GetNote(UserItemData item) => STRItemDictionary.GetParam(item.ID)?.Note;
    }

    /// <summary>Opens one or ten of the larger boxes. The player pays what <see cref="GetBoxPrice"/> returns, unless the box is free.</summary>
    public void OpenSupplyBox(SupplyType box, int count)
    {
        if (SupplyInfoDictionary.GetParam((int)box) is not { } row)
            return;
        // The first box is drawn before the player pays, because an empty box must not cost anything.
        var first = GetSupplyReward(box, GetBoxNum(box));
        if (first.Count == 0)
        {
            Log.Error($"The game does not open the supply box {box}, because it would be empty; the player pays nothing.");
            return;
        }

        if (count == 1 && IsBoxFree(box))
            ConsumeFreeBox(box);
        else if (!TryPayForBoxes(box, row, count))
            return;
        for (var i = 0; i < count; i++)
        {
            CountBoxAndAddRewards(box, i == 0 ? first : GetSupplyReward(box, GetBoxNum(box)));
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_OpenSupply_, 1, (int)box);
        }

        if (count > 1)
            TempDataManager.Instance.MergePackages();
        ShowObtainDetail(box, ItemWay.产出_高级宝箱);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    /// <summary>Opens one of the day's small boxes, for which the player watches a video.</summary>
    public void OpenAdSupplyBox(bool isWatched)
    {
        if (!isWatched || !IsBoxFree(SupplyType.Free))
            return;
        DailyDataControl.ConsumeData(StrConst.SmallBoxLeftNum);
        var left = DailyDataControl.GetData(StrConst.SmallBoxLeftNum);
        if (left > 0)
        {
            DailyDataControl.SetSmallBoxFree(false);
            StartBoxCooldown(SupplyType.Free, (SupplyInfoDictionary.GetParam((int)SupplyType.Free)?.freeCD ?? 0) * 60);
        }

        // The box is counted before its items are drawn, so that goals which it completes are saved together with the items.
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_OpenSupply_, 1, (int)SupplyType.Free);
        DrawOneSupplyBox(SupplyType.Free);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_SupplyBoxFree);
        ReportBoxOpening("Free", FreeSmallBoxesPerDay - left, $"{SupplyType.Free}");
        if (VideoGifts.CanSkipVideos)
            GiveBonusWithoutVideo();
        else
            ShowObtainDetail(SupplyType.Free, ItemWay.产出_免费宝箱);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    /// <summary>Draws the contents of a box and counts the box. After a certain number of boxes, one contains a guaranteed item.</summary>
    public void DrawOneSupplyBox(SupplyType box) => CountBoxAndAddRewards(box, GetSupplyReward(box, GetBoxNum(box)));

    /// <summary>Shows the player the contents of a box, and saves.</summary>
    public void ShowObtainDetail(SupplyType box, ItemWayInfo way)
    {
        TempDataManager.Instance.ReserveFor<BoxRewardsUI>();
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.BoxReward, () => UIModule.Show<BoxRewardsUI>(box, way), onHide: null, first: true);
        CloudSaveManager.Instance.SaveToCloud();
    }

    /// <summary>Shows the player what a box can contain.</summary>
    public void ShowBoxDetails(SupplyType box)
    {
        if (SupplyInfoDictionary.GetParam((int)box) is { } row)
            UIModule.Show<RuleUI>(SupplyDraw.GetReachedExtension(row)?.id ?? row.tipId);
    }

    // For players without adverts: gives at once what a video would add, so that no window has to offer it.
    private void GiveBonusWithoutVideo()
    {
        var count = SupplyInfoDictionary.GetParam((int)SupplyType.Free)?.adReward ?? 0;
        TempDataManager.Instance.AddTempPackages(GetSupplyReward(SupplyType.Free, count), keepPending: true);
        TempDataManager.Instance.MergePackages();
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_免费宝箱);
        CloudSaveManager.Instance.SaveToCloud();
    }

    private void CountBoxAndAddRewards(SupplyType box, List<UserItemData> items)
    {
        if (SupplyInfoDictionary.GetParam((int)box) is { } row && box is SupplyType.Free or SupplyType.Advanced or SupplyType.Ultimate)
        {
            var counter = box switch
            {
                SupplyType.Free => StrConst.SupplyCountSmall,
                SupplyType.Advanced => StrConst.SupplyCountMiddle,
                _ => StrConst.SupplyCountLarge,
            };
            PlayDataControl.AddData(counter, 1);
            if (row.boxUpdate != 0 && PlayDataControl.GetData(counter) % row.boxUpdate == 0)
                SetEndDeviceReward(row.updateId, items, 1, box);
        }

        TempDataManager.Instance.AddTempPackages(items, keepPending: true);
    }

    private static void StartBoxCooldown(SupplyType box, int seconds)
        => CountdownControl.RegisterCDData(
            MyGlobalEventType.CD_SupplyBoxTimerPrefix + box,
            CountdownManager.UnitTime + seconds,
            MyGlobalEventType.CD_SupplyBoxTimer,
            [$"{(int)box}", $"{(int)RedDotType.Shop_SupplyBoxFree}"]);

    private static void ReportBoxOpening(string what, int count, string kind, string paidWith = "")
        => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.SupplyBox, what, $"{count}", kind, paidWith, "");

    private void ConsumeFreeBox(SupplyType box)
    {
        VideoGifts.RecordFreeGift();
        if (box == SupplyType.Ultimate)
        {
            DailyDataControl.SetLargeBoxFree(false);
            StartBoxCooldown(box, ConfigMgr.Instance.constSettingConfig.UltimateBoxCD * 3600);
            ReportBoxOpening("Free", 1, $"{box}");
            RedDotCtr.I.NotifyAll(RedDotType.Shop_SupplyBoxFree);
            return;
        }

        SetMiddleBoxNotFree();
        DailyDataControl.AddData(StrConst.D_MiddleBoxBuyCount, 1);
        ReportBoxOpening("Free", DailyDataControl.GetData(StrConst.D_MiddleBoxBuyCount), $"{box}");
    }

    private bool TryPayForBoxes(SupplyType box, SupplyInfo row, int count)
    {
        var (way, single, ten, nameOfTen) = box == SupplyType.Advanced
            ? (ItemWay.消耗_高级焰隼宝箱开启, StrConst.D_MiddleBoxBuyCount, StrConst.D_MiddleBoxTenBuyCount, SupplyType.AdvancedTenTimes)
            : (ItemWay.消耗_星际焰隼宝箱开启, StrConst.D_LargeBoxBuyCount, StrConst.D_LargeBoxTenBuyCount, SupplyType.UltimateTenTimes);
        var price = GetBoxPrice(row, count);
        if (!UserItemControl.I.TryUseItem(way, price, showLack: true))
            return false;
        var counter = count == 1 ? single : ten;
        DailyDataControl.AddData(counter, 1);
        if (price.ID == row.KeyId)
            RedDotCtr.I.NotifyAll(RedDotType.BoxTenTime);
        ReportBoxOpening("Buy", DailyDataControl.GetData(counter), $"{(count == 1 ? box : nameOfTen)}", $"{price.ID}");
        return true;
    }
}
