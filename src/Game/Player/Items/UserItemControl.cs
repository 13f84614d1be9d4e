using System.Collections;

namespace Proj_pavik;

/// <summary>The player's bag: what everything is paid from and put into. It works on the saved counts themselves.</summary>
public sealed partial class UserItemControl : RichControlBase<UserItemControl>
{
    private const int FirstClearable = 100001;
    private const float PauseAfterChange = 0.33f;

    private static readonly RedDotType[] PaidWithItems =
    [
        RedDotType.EP_SlotUpLevel, RedDotType.Ship_UpLevel, RedDotType.Wingman_UPLevel, RedDotType.Ship_UpStar, RedDotType.Ship_Unlock, RedDotType.Wingman_UpStar, RedDotType.Wingman_Unlock,
        RedDotType.PilotLv, RedDotType.PilotStar, RedDotType.PilotUnlock, RedDotType.MilitaryUp, RedDotType.BoxTenTime, RedDotType.ExploreTreaureBox_canput,
    ];

    private Routine? changeRoutine;

    public DropPoolManager DropPoolManager { get; } = new();

    /// <summary>An offer for a missing item is on show, so nothing else speaks of it.</summary>
    public bool HasShowConPack { get; set; }

    private static OrderedDictionary<int, int> Counts => UserDataManager.Instance.RunTimeData.userItem_EncryptList;

    /// <param name="pairs">Item and count, in turn.</param>
    public static List<UserItemData> GetItemList(int[] pairs) => [.. ItemDropHelper.TwoValue2Item(pairs)];

    public override void DefaultListener() => RegListener(MyGlobalEventType.UserData_Change, _ => FollowChangeSoon());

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
    public int GetItemNum(int id) => Counts.GetValueOrDefault(id);

    /// <param name="autoConsume">Whether an item that takes effect when received does so.</param>
    public void AddItem(int id, int count, ItemWayInfo way, bool autoConsume)
    {
        if (count == 0 || STRItemDictionary.GetParam(id) is not { } row)
            return;
        TellPlay(PlayEvent.A_GetItem_, count, id);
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

    /// <param name="pairs">Item and count, in turn.</param>
    public void AddItem(int[] pairs, ItemWayInfo way)
    {
        foreach (var item in ItemDropHelper.TwoValue2Item(pairs))
            AddItem(item, way);
    }

    /// <summary>Tells nobody.</summary>
    public void OnlyAddItem(int id, int count)
    {
        if (STRItemDictionary.GetParam(id) is { } row)
            ChangeCount(row, count);
    }

    /// <summary>Takes away all of an item that lasts for one journey only; others stay.</summary>
    public void ClearItem(ItemWayInfo way, int id)
    {
        if (id < FirstClearable || !Counts.TryGetValue(id, out var held))
            return;
        TellPlay(PlayEvent.A_UseItem, 1, id);
        SetCount(id, 0, way, held);
    }

    private static void TellPlay(PlayEvent what, int count, int id) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, what, count, id);

    // Only what comes later stops at the limit: nobody loses what a first gift, or an older table, gave beyond it.
    private static void ChangeCount(STRItem row, int change)
    {
        var isHeld = Counts.TryGetValue(row.id, out var held);
        var count = (long)held + change;
        if (change > 0 && isHeld && row.Max > 0)
            count = Math.Max(held, Math.Min(count, row.Max));
        Counts[row.id] = (int)Math.Clamp(count, 0, int.MaxValue);
    }

    private static void SetCount(int id, int count, ItemWayInfo way, int spent)
    {
        Counts[id] = count;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        GameStatistics.ReportItemEvents(ReportItemEvent.ItemCost, id, way, spent, withRemaining: true);
    }

    private static IEnumerator FollowChange()
    {
        yield return Wait.RealSeconds(PauseAfterChange);
        // What was paid or received is on the disk before anything can end the program; a battle has no frame to spare for that.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            yield return CloudSaveManager.Instance.SaveInSteps();
        RedDotCtr.I.NotifyAll(PaidWithItems);
    }

    private void FollowChangeSoon()
    {
        changeRoutine?.Stop();
        changeRoutine = UpdateManager.Instance.StartRoutine(FollowChange());
    }
}
