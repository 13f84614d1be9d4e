namespace Proj_pavik;

/// <summary>
/// Rewards of the explore mode that the player gets later: after some time, or when a task is done.
/// Each is kept in a slot, which belongs to an event or, for a timed box, to a row of <see cref="ExploreCDReward"/>.
/// </summary>
public sealed class ExploreOnGoingEventControl
{
    /// <summary>The number of slots for waiting rewards.</summary>
    public const int OnGoingMaxNums = 10;

    private const int MaxItemsPerSlot = 10;

    private readonly ExploreDataFacade exploreData;

    public ExploreOnGoingEventControl(ExploreDataFacade data)
    {
        this.exploreData = data;
        MsgDispatcher.AddEventListener(MyGlobalEventType.CD_ExCDRewardTime, static _ => RedDotCtr.I.NotifyAll(RedDotType.ExploreCDReward));
        BattleDropControl.I.AddDropItems(QuestDropItems);
    }

    /// <summary>The event, or the row of <see cref="ExploreCDReward"/>, that each slot belongs to; 0 for a free slot.</summary>
    public int[] OnGoingRewardIds => [.. SlotIndexes.Select(GetOwnerId)];

    public OnGoingRewardType[] OnGoingRewardTypes => [.. SlotIndexes.Select(GetRewardType)];

    private static IEnumerable<int> SlotIndexes => Enumerable.Range(0, OnGoingMaxNums);

    /// <summary>The name of the countdown of the timed box in that slot.</summary>
    public static string GetCountdownKey(int slot) => MyGlobalEventType.CD_ExCDRewardTime + slot;

    /// <summary>Puts up to ten items into the first free slot, which the caller then has to assign with <see cref="AddOnGoingReward"/>.</summary>
    /// <returns>The slot; -1 when all are taken, or when there is nothing to keep.</returns>
    public int SetOnGoingReward(IReadOnlyList<UserItemData> items)
    {
        var kept = items.Where(static item => item is { ID: > 0, Num: > 0 }).Take(MaxItemsPerSlot).ToArray();
        if (kept.Length == 0 || !SlotIndexes.Any(IsSlotEmpty))
            return -1;
        var slot = SlotIndexes.First(IsSlotEmpty);
        SetItems(slot, kept);
        return slot;
    }

    /// <summary>Assigns a slot to its event or timed box, and saves. The countdown of a timed box begins.</summary>
    public void AddOnGoingReward(int owner, int slot, OnGoingRewardType type)
    {
        SetOwnerAndRewardType(slot, owner, type);
        if (type == OnGoingRewardType.CountDown && ExploreCDRewardDictionary.GetParam(owner) is { } row)
            CountdownControl.I.RegisterCDData(GetCountdownKey(slot), CountdownManager.UnitTime + row.cdTime, MyGlobalEventType.CD_ExCDRewardTime, []);
        OnRewardsChanged();
    }

    /// <summary>Empties a slot, and saves.</summary>
    public void ClearOnGoingReward(int slot)
    {
        SetItems(slot, []);
        SetOwnerAndRewardType(slot, 0, OnGoingRewardType.Unknow);
        OnRewardsChanged();
    }

    /// <summary>The slot with the reward of an event's task, or -1.</summary>
    public int GetOnGoingIndex(int eventId) => Array.FindIndex([.. SlotIndexes], slot => BelongsToEvent(slot) && GetOwnerId(slot) == eventId);

    /// <summary>Removes the waiting reward of an event's task.</summary>
    public void RemoveOnGoingReward(int eventId)
    {
        if (GetOnGoingIndex(eventId) is >= 0 and var slot)
            ClearOnGoingReward(slot);
    }

    public void RemoveAllOnGoingReward()
    {
        foreach (var slot in SlotIndexes.Where(slot => GetOwnerId(slot) != 0))
            ClearOnGoingReward(slot);
    }

    /// <summary>Gives the reward in the slot, if there is one, and empties the slot, so that nothing is given twice.</summary>
    public void ObtainRewards(int slot)
    {
        var rewards = GetCDBoxReward(slot);
        if (rewards.Count == 0)
            return;
        ClearOnGoingReward(slot);
        TempDataManager.Instance.ShowAndGive(rewards, ItemWay.产出_探索倒计时奖励);
    }

    /// <summary>The items in the slot.</summary>
    public List<UserItemData> GetCDBoxReward(int slot)
        => [.. Enumerable.Range(0, MaxItemsPerSlot).Select(place => GetItem(slot, place)).Where(static item => item.ID > 0)];

    /// <summary>Whether all slots are in use.</summary>
    public bool CDBoxIsFull() => !SlotIndexes.Any(IsSlotEmpty);

    /// <summary>The number of timed boxes that can be opened.</summary>
    public int CountReadyBoxes() => SlotIndexes.Count(IsReadyBox);

    /// <summary>How many events of the group have a reward that is waiting.</summary>
    public int GetOnGoingEvent(ExEventGroup group)
        => SlotIndexes.Where(BelongsToEvent).Count(slot => ExEventDictionary.GetParam(GetOwnerId(slot))?.groupID == group);

    /// <summary>The items, with their counts, that collectors have asked the player for.</summary>
    public List<UserItemData> GetCollectItems()
        => [.. GetCollectEvents().Select(static row => new UserItemData(ExeventExtra.GetInt(row, 2), ExeventExtra.GetInt(row, 3)))];

    private static string GetItemKey(int slot, int place) => $"OnGoingRewardItemID{slot}_{place}";

    private static string GetItemCountKey(int slot, int place) => $"OnGoingRewardItemNum{slot}_{place}";

    private static string GetOwnerKey(int slot) => StrConst.ExOnGoingRewardId + slot;

    private static string GetRewardTypeKey(int slot) => StrConst.ExOnGoingRewardType + slot;

    private List<BattleDropItem> QuestDropItems()
        => [.. GetCollectEvents().Select(static row => new BattleDropItem(
            ExeventExtra.GetInt(row, 0),
            ExeventExtra.GetInt(row, 2),
            ExeventExtra.GetInt(row, 3),
            (BattleDropType)ExeventExtra.GetInt(row, 1),
            BattleMode.EventBattle))];

    private IEnumerable<ExEvent> GetCollectEvents()
        => SlotIndexes.Where(slot => GetRewardType(slot) == OnGoingRewardType.Collect)
            .Select(slot => ExEventDictionary.GetParam(GetOwnerId(slot)))
            .OfType<ExEvent>();

    private int GetOwnerId(int slot) => exploreData.GetData(GetOwnerKey(slot));

    private OnGoingRewardType GetRewardType(int slot) => (OnGoingRewardType)exploreData.GetData(GetRewardTypeKey(slot));

    private bool IsSlotEmpty(int slot) => exploreData.GetData(GetItemKey(slot, 0)) == 0;

    private bool BelongsToEvent(int slot) => GetOwnerId(slot) != 0 && GetRewardType(slot) != OnGoingRewardType.CountDown;

    private bool IsReadyBox(int slot)
        => GetOwnerId(slot) != 0 && GetRewardType(slot) == OnGoingRewardType.CountDown && !CountdownControl.I.CheckCDExist(GetCountdownKey(slot));

    private UserItemData GetItem(int slot, int place) => new(exploreData.GetData(GetItemKey(slot, place)), exploreData.GetData(GetItemCountKey(slot, place)));

    private void SetOwnerAndRewardType(int slot, int owner, OnGoingRewardType type)
    {
        exploreData.SetData(GetOwnerKey(slot), owner);
        exploreData.SetData(GetRewardTypeKey(slot), (int)type);
    }

    private void SetItems(int slot, UserItemData[] items)
    {
        for (var place = 0; place < MaxItemsPerSlot; place++)
        {
            var item = items.ElementAtOrDefault(place);
            exploreData.SetData(GetItemKey(slot, place), item.ID);
            exploreData.SetData(GetItemCountKey(slot, place), item.Num);
        }
    }

    private void OnRewardsChanged()
    {
        FerroxEntry.GetModule<UIModule>().GetUI<UI.MainMenu.ExploreUI>()?.ShowOnGoingReward();
        RedDotCtr.I.NotifyAll(RedDotType.ExploreCDReward);
        exploreData.SaveData();
    }
}
