namespace Proj_pavik;

/// <summary>A kind of box with equipment: what it costs, opening it, and what comes with every so many. All that comes out waits until the player has seen it.</summary>
public sealed class EquipmentBox(SupplyInfo row)
{
    private const int Ten = 10;
    private const int FreeEachDay = 5;

    private static readonly Dictionary<SupplyType, (string BoughtToday, ItemWay Paid, ItemWay Found)> Books = new()
    {
        [SupplyType.EquipmentBoxSmall] = (StrConst.D_EBoxSmallBuyCount, ItemWay.消耗_普通设备宝箱, ItemWay.产出_装备宝箱1),
        [SupplyType.EquipmentBoxMiddle] = (StrConst.D_EBoxMiddleBuyCount, ItemWay.消耗_稀有设备宝箱, ItemWay.产出_装备宝箱2),
        [SupplyType.EquipmentBoxLarge] = (StrConst.D_EBoxLargeBuyCount, ItemWay.消耗_星际设备宝箱, ItemWay.产出_装备宝箱3),
    };

    public SupplyType Kind => (SupplyType)row.id;

    public SupplyInfo Row => row;

    /// <summary>How many the player has ever opened.</summary>
    public int Opened => row.Count.Length > 0 ? PlayDataControl.I.GetData(row.Count) : 0;

    public bool IsUnlocked => PlayDataManager.Instance.CheckPassWithUnlock(row.limitLevel, showMessage: false);

    public int FreeLeft => DailyDataControl.I.GetData(FreeKey);

    /// <summary>The next free one takes a while.</summary>
    public bool IsWaiting => !DailyDataControl.I.GetEpBoxFree(Kind);

    /// <summary>The countdown to the next free one.</summary>
    public string WaitingKey => MyGlobalEventType.CD_EBoxFreeTimerPrefix + Kind;

    /// <summary>What the player gets for opening so many in all; nothing once all of it has come.</summary>
    public (int Count, UserItemData Reward)? Next => Array.Find(Rewards, reward => reward.Count > Opened) is { Count: > 0 } next ? (next.Count, FindReward(next.Count, next.Pool)) : null;

    private string FreeKey => StrConst.EquipmentBoxPrefix + Kind;

    private (int Count, int Pool)[] Rewards => [.. row.exRewardPools.Chunk(2).Select(static pair => (pair[0], pair[1]))];

    // Drawn once for each player
    private static int Luck
    {
        get
        {
            if (PlayDataControl.I.GetData(StrConst.EquipmentBoxRewardLuck) == 0)
                PlayDataControl.I.SetData(StrConst.EquipmentBoxRewardLuck, Utils_Random.GetRandom(1, int.MaxValue - 1));
            return PlayDataControl.I.GetData(StrConst.EquipmentBoxRewardLuck);
        }
    }

    /// <summary>What comes out of the pool with so many boxes. The player sees it long before, so it never changes.</summary>
    public UserItemData FindReward(int count, int pool) => UserItemControl.I.DropPoolManager.GetSinglePoolItem(pool, ((ulong)Luck << 32) + (uint)count);

    /// <summary>Opens one or ten for what <see cref="StoreControl.GetBoxPrice"/> says.</summary>
    public void Buy(int count)
    {
        if (!IsUnlocked)
            return;
        var price = StoreControl.I.GetBoxPrice(row, count);
        if (!UserItemControl.I.TryUseItem(Books[Kind].Paid, price, showLack: true))
            return;
        var isTen = count == Ten;
        var counter = isTen ? StrConst.D_EBoxMiddleTenBuyCount : Books[Kind].BoughtToday;
        DailyDataControl.I.AddData(counter, 1);
        if (price.ID == row.KeyId)
            RedDotCtr.I.NotifyAll(RedDotType.BoxTenTime);
        Report("Buy", DailyDataControl.I.GetData(counter), isTen ? SupplyType.EquipmentBoxMiddleTen : Kind, $"{price.ID}");
        Open(count);
    }

    /// <summary>Opens one of the day's free ones, which are there for a video.</summary>
    public void TakeFree(bool isWatched)
    {
        if (!isWatched || IsWaiting || !DailyDataControl.I.ConsumeData(FreeKey))
            return;
        DailyDataControl.I.SetEpBoxFree(Kind, false);
        Report("Free", FreeEachDay - FreeLeft, Kind);
        CountdownControl.I.RegisterCDData(WaitingKey, CountdownManager.UnitTime + row.freeCD * 60, MyGlobalEventType.CD_EBoxFreeTimer, [$"{row.id}", $"{(int)RedDotType.Shop_EquipmentBoxFree}"]);
        RedDotCtr.I.NotifyAll(RedDotType.Shop_EquipmentBoxFree);
        Open(1);
    }

    private static void Report(string what, int count, SupplyType kind, string paidWith = "")
        => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.EquipmentBox, what, $"{count}", $"{kind}", paidWith, "");

    private void Open(int count)
    {
        var before = Opened;
        for (var i = 0; i < count; i++)
        {
            var items = StoreControl.I.GetEquipBoxSupplyReward(Kind, StoreControl.I.GetBoxNum(Kind));
            if (row.Count.Length > 0)
                PlayDataControl.I.AddData(row.Count, 1);
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_OpenEquipment_, 1, row.id);
            TempDataManager.Instance.AddTempPackages(items, keepPending: true);
        }

        TempDataManager.Instance.MergePackages();
        foreach (var (due, pool) in Rewards.Where(reward => reward.Count > before && reward.Count <= Opened))
            BoxCountReward.Record(Kind, due, FindReward(due, pool));
        StoreControl.I.ShowObtainDetail(Kind, Books[Kind].Found);
    }
}
