namespace Proj_pavik;

/// <summary>
/// A kind of box with equipment: its price, opening it, and the additional rewards after a number of boxes.
/// What comes out waits among the rewards until the player has seen it.
/// </summary>
public sealed class EquipmentBox(SupplyInfo row)
{
    private const int FreeBoxesPerDay = 5;

    private static readonly Dictionary<SupplyType, (string BoughtToday, ItemWay Paid, ItemWay Found)> StatisticsKeysByKind = new()
    {
        [SupplyType.EquipmentBoxSmall] = (StrConst.D_EBoxSmallBuyCount, ItemWay.消耗_普通设备宝箱, ItemWay.产出_装备宝箱1),
        [SupplyType.EquipmentBoxMiddle] = (StrConst.D_EBoxMiddleBuyCount, ItemWay.消耗_稀有设备宝箱, ItemWay.产出_装备宝箱2),
        [SupplyType.EquipmentBoxLarge] = (StrConst.D_EBoxLargeBuyCount, ItemWay.消耗_星际设备宝箱, ItemWay.产出_装备宝箱3),
    };

    public SupplyType Kind => (SupplyType)row.id;

    public SupplyInfo BoxConfig => row;

    /// <summary>How many boxes of this kind the player has opened so far.</summary>
    public int OpenedCount => row.Count.Length > 0 ? PlayDataControl.I.GetData(row.Count) : 0;

    public bool IsUnlocked => PlayDataManager.Instance.CheckPassWithUnlock(row.limitLevel, showMessage: false);

    public int FreeBoxesLeft => DailyDataControl.I.GetData(FreeBoxesLeftKey);

    /// <summary>Whether the player has to wait for the next free box.</summary>
    public bool IsOnCooldown => !DailyDataControl.I.GetEpBoxFree(Kind);

    /// <summary>The name of the countdown to the next free box.</summary>
    public string CooldownKey => MyGlobalEventType.CD_EBoxFreeTimerPrefix + Kind;

    /// <summary>The next additional reward, and the total number of boxes that it needs; null if the player has got all of them.</summary>
    public (int Count, UserItemData Reward)? NextReward
        => Array.Find(RewardPools, reward => reward.Count > OpenedCount) is { Count: > 0 } next ? (next.Count, GetBoxCountReward(next.Count, next.Pool)) : null;

    private string FreeBoxesLeftKey => StrConst.EquipmentBoxPrefix + Kind;

    private (int Count, int Pool)[] RewardPools => [.. row.exRewardPools.Chunk(2).Select(static pair => (pair[0], pair[1]))];

    // A random number that is drawn once for each player and decides all results of GetBoxCountReward
    private static int RewardSeed
    {
        get
        {
            if (PlayDataControl.I.GetData(StrConst.EquipmentBoxRewardSeed) == 0)
                PlayDataControl.I.SetData(StrConst.EquipmentBoxRewardSeed, Utils_Random.GetRandom(1, int.MaxValue - 1));
            return PlayDataControl.I.GetData(StrConst.EquipmentBoxRewardSeed);
        }
    }

    /// <summary>Returns the additional reward for opening a number of boxes. The player sees the reward long before getting it, so it never changes.</summary>
    public UserItemData GetBoxCountReward(int count, int pool)
        => UserItemControl.I.DropPoolManager.GetSinglePoolItem(pool, ((ulong)RewardSeed << 32) + (uint)count);

    /// <summary>Opens one or ten boxes for the price of <see cref="StoreControl.GetBoxPrice"/>.</summary>
    public void BuyAndOpen(int count)
    {
        if (!IsUnlocked)
            return;
        var price = StoreControl.I.GetBoxPrice(row, count);
        if (!UserItemControl.I.TryUseItem(StatisticsKeysByKind[Kind].Paid, price, showLack: true))
            return;
        var isTen = count == StoreControl.BoxesAtOnce;
        var counter = isTen ? StrConst.D_EBoxMiddleTenBuyCount : StatisticsKeysByKind[Kind].BoughtToday;
        DailyDataControl.I.AddData(counter, 1);
        if (price.ID == row.KeyId)
            RedDotCtr.I.NotifyAll(RedDotType.BoxTenTime);
        ReportBoxOpening("Buy", DailyDataControl.I.GetData(counter), isTen ? SupplyType.EquipmentBoxMiddleTen : Kind, $"{price.ID}");
        Open(count);
    }

    /// <summary>Opens one of the day's free boxes, for which the player watches a video.</summary>
    public void OpenFreeBox(bool isWatched)
    {
        if (!isWatched || IsOnCooldown || !DailyDataControl.I.ConsumeData(FreeBoxesLeftKey))
            return;
        DailyDataControl.I.SetEpBoxFree(Kind, false);
        ReportBoxOpening("Free", FreeBoxesPerDay - FreeBoxesLeft, Kind);
        CountdownControl.I.RegisterCDData(CooldownKey, CountdownManager.UnitTime + row.freeCD * 60,
            MyGlobalEventType.CD_EBoxFreeTimer, [$"{row.id}", $"{(int)RedDotType.Shop_EquipmentBoxFree}"]);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_EquipmentBoxFree);
        Open(1);
    }

    private static void ReportBoxOpening(string what, int count, SupplyType kind, string paidWith = "")
        => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.EquipmentBox, what, $"{count}", $"{kind}", paidWith, "");

    private void Open(int count)
    {
        var before = OpenedCount;
        for (var i = 0; i < count; i++)
        {
            var items = StoreControl.I.GetEquipBoxSupplyReward(Kind, StoreControl.I.GetBoxNum(Kind));
            if (row.Count.Length > 0)
                PlayDataControl.I.AddData(row.Count, 1);
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_OpenEquipment_, 1, row.id);
            TempDataManager.Instance.AddTempPackages(items, keepPending: true);
        }

        TempDataManager.Instance.MergePackages();
        foreach (var (due, pool) in RewardPools.Where(reward => reward.Count > before && reward.Count <= OpenedCount))
            BoxCountReward.StoreReward(Kind, due, GetBoxCountReward(due, pool));
        StoreControl.I.ShowObtainDetail(Kind, StatisticsKeysByKind[Kind].Found);
    }
}
