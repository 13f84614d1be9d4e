using System.Collections;

namespace Proj_pavik;

/// <summary>The player's bag with all items and currencies: adds items, and takes them as payment. It changes the saved counts directly.</summary>
public sealed partial class UserItemControl : RichControlBase<UserItemControl>
{
    private const int FirstClearableItemId = 100001;
    private const float SaveDelaySeconds = 0.33f;

    private static readonly RedDotType[] AffordabilityRedDots =
    [
        RedDotType.EP_SlotUpLevel, RedDotType.Ship_UpLevel, RedDotType.Wingman_UPLevel,
        RedDotType.Ship_UpStar, RedDotType.Ship_Unlock, RedDotType.Wingman_UpStar, RedDotType.Wingman_Unlock,
        RedDotType.PilotLv, RedDotType.PilotStar, RedDotType.PilotUnlock,
        RedDotType.MilitaryUp, RedDotType.BoxTenTime, RedDotType.ExploreTreaureBox_canput,
    ];

    private Routine? saveRoutine;

    public DropPoolManager DropPoolManager { get; } = new();

    /// <summary>Whether an offer for a missing item is shown. The window that tells where to get the item doesn't open then.</summary>
    public bool HasShowConPack { get; set; }

    private static OrderedDictionary<int, int> ItemCounts => UserDataManager.Instance.RunTimeData.userItem_EncryptList;

    /// <param name="pairs">Pairs of item id and count.</param>
    public static List<UserItemData> GetItemList(int[] pairs) => [.. ItemDropHelper.TwoValue2Item(pairs)];

    public override void DefaultListener() => RegListener(MyGlobalEventType.UserData_Change, _ => ScheduleSave());

    public override void InitAfterLogin()
    {
        HasShowConPack = false;
        if (CustomInit)
            return;
        CustomInit = true;
        DropPoolManager.InitDropPool();
        SwitchListener(true);
        ItemDeveloperCommands.Register();
        BattleDeveloperCommands.Register();
    }

    /// <summary>How many of the item the player has.</summary>
    public int GetItemNum(int id) => ItemCounts.GetValueOrDefault(id);

    /// <param name="autoConsume">Whether items that have their effect as soon as the player gets them are used at once.</param>
    public void AddItem(int id, int count, ItemWayInfo way, bool autoConsume)
    {
        if (count == 0 || STRItemDictionary.GetParam(id) is not { } row)
            return;
        SendPlayEvent(PlayEvent.A_GetItem_, count, id);
        if (count > 0 && row.AutoConsume && autoConsume)
        {
            ItemEffectInterpreter.Interpreter(row.ItemEffectArray, way, count);
            return;
        }

        ChangeCount(row, count);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        GameStatistics.ReportItemEvents(ReportItemEvent.ItemGet, id, way, count, withRemaining: true);
    }

    public void AddItem(UserItemData item, ItemWayInfo way) => AddItem(item.ID, item.Num, way, autoConsume: false);

    /// <param name="pairs">Pairs of item id and count.</param>
    public void AddItem(int[] pairs, ItemWayInfo way)
    {
        foreach (var item in ItemDropHelper.TwoValue2Item(pairs))
            AddItem(item, way);
    }

    /// <summary>Changes the count without sending an event or reporting it.</summary>
    public void OnlyAddItem(int id, int count)
    {
        if (STRItemDictionary.GetParam(id) is { } row)
            ChangeCount(row, count);
    }

    /// <summary>Removes an item from the bag, whatever its count, if it is an item that the player keeps only for one voyage.</summary>
    public void ClearItem(ItemWayInfo way, int id)
    {
        if (id < FirstClearableItemId || !ItemCounts.TryGetValue(id, out var held))
            return;
        SendPlayEvent(PlayEvent.A_UseItem, 1, id);
        SetReducedCount(id, 0, way, held);
    }

    private static void SendPlayEvent(PlayEvent what, int count, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, count, id);

    // The limit (row.Max) never takes items away: players may have more, because the first gift isn't limited and older tables allowed more.
    private static void ChangeCount(STRItem row, int change)
    {
        var isHeld = ItemCounts.TryGetValue(row.id, out var held);
        var count = (long)held + change;
        if (change > 0 && isHeld && row.Max > 0)
            count = Math.Max(held, Math.Min(count, row.Max));
        ItemCounts[row.id] = (int)Math.Clamp(count, 0, int.MaxValue);
    }

    private static void SetReducedCount(int id, int count, ItemWayInfo way, int spent)
    {
        ItemCounts[id] = count;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        GameStatistics.ReportItemEvents(ReportItemEvent.ItemCost, id, way, spent, withRemaining: true);
    }

    private static IEnumerator SaveAfterDelay()
    {
        yield return Wait.RealSeconds(SaveDelaySeconds);
        // Saves soon, so that nothing that was paid or received is lost if the program ends.
        // In a battle, the game doesn't save here, because that could make it stutter.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            yield return CloudSaveManager.Instance.SaveInSteps();
        RedDotCtr.I.NotifyAll(AffordabilityRedDots);
    }

    private void ScheduleSave()
    {
        saveRoutine?.Stop();
        saveRoutine = UpdateManager.Instance.StartRoutine(SaveAfterDelay());
    }
}
