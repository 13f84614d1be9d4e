/*
 * Checks that badges are updated by the change that affects them, without a general refresh. The
 * one test goes through the table Changes: it prepares the state, opens a window, lets the change
 * happen, and compares what the badges show with what they show after ReadAnew has updated them
 * all. All entries share one player and run in the listed order, so what one changes is still
 * there for the next. The second entry, for example, uses the activity after the first has called
 * CheckActivityOpen.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class ToldBadgeTests : IDisposable
{
    /// <summary>
    /// Sent to the game as its online setting. Read also creates objects of a type called Call;
    /// after "new", the name means that type and not this number.
    /// </summary>
    private const int Call = 2;
    private const int Gift = 1;
    private const int Plenty = 1000;
    private const int FullDay = 100;
    /// <summary>
    /// The rank from which the next RaiseLevel has to open another place for crates.
    /// </summary>
    private const int BeforeSecondPlace = 5;

    // Changes after which badges must be updated: the name of the change, the window that is open, the change itself, and what has to happen before it.
    private static readonly (string Name, Action Open, Action<GameRun> Happen, Action? Prepare)[] Changes =
    [
        ("ships are called", static () => Windows.Show<UserStateUI>(), static _ => ActivitySystem.I.CheckActivityOpen(), null),
        ("the gift of the call is taken", static () => CallOfShipActControl.I.ActivityInfo_Call!.JumpToUI(),
            static _ => CallOfShipActControl.I.TryBuyPack(Gift), null),
        ("somebody was first on a level", static () => Windows.Show<NIMissionUI>(),
            static _ => MsgDispatcher.SendMessage(MyGlobalEventType.QueryRankResponse, SomebodyFirst()), null),
        ("goods are bought", static () => Windows.Show<TasksUI>(TaskType.DailyTask),
            static _ => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_BuyDailyGoods, 1), null),
        ("a day begins", static () => Windows.Show<TasksUI>(TaskType.DailyTask), static _ => DailyDataManager.Instance.ResetDailyTasks(), FillDay),
        ("pieces come", static () => Windows.Show<WingmanCustomUI>(0), static _ => Receive(WingmanDictionary.GetParamList()[0].unlockItem[0]), null),
        ("keys come", static () => Windows.Show<ShopUI>(), static _ => Receive(SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxMiddle)!.KeyId), null),
        ("a pilot is called for nothing", static () => Windows.Show<ShopUI>(), static _ => PilotControl.I.UseFreeDraw(), null),
        ("the wheel turns for nothing", static () => Windows.Show<LuckyDrawUI>(), static run => run.Press<LuckyDrawUI>("Btn_Free"), null),
        ("a rank opens a place for crates", static () => Windows.Show<ExploreUI>(), static _ => MilitaryControl.I.RaiseLevel(), FillPlace),
    ];

    // Begins on a weekend, when the event "ship call" is open.
    private readonly PlayerRun player = new(
        new DateTime(2026, 3, 14, 10, 0, 0, DateTimeKind.Utc),
        static () => ((TestPlatform)NativeBridge.Current).Answers["getOnlineConfigParams"] = $"{Call}");

    /// <summary>
    /// The player's field is set up before this body runs, so the missions are passed in the game
    /// that has just started.
    /// </summary>
    public ToldBadgeTests() => MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ChangesNotifyTheAffectedBadges()
    {
        // Faults are collected instead of asserted at once, so one run reports them for all
        // changes.
        var faults = new List<string>();
        foreach (var (name, open, happen, prepare) in Changes)
        {
            // Comes before the window opens, so that the prepared state belongs to the starting
            // point and not to the change.
            prepare?.Invoke();
            open();
            player.Game.Frame(60);
            // Updates everything first, so that a badge left behind by an earlier entry isn't
            // blamed on this one.
            var before = ReadAnew();
            happen(player.Game);
            player.Game.Frame(60);
            // The order matters: Read has to come first, because ReadAnew updates all badges and
            // would hide a missing notification.
            var (shown, now) = (Read(), ReadAnew());
            // Badges without content are listed too, so any changed content gives a new line. If a
            // badge still shows 1 but should show 2, the line with 2 is reported.
            faults.AddRange(now.Except(shown).Select(badge => $"{name}: {badge}"));
            // If the change alters no badge at all, the comparison above proves nothing, so this
            // counts as a fault as well.
            if (now.SequenceEqual(before))
                faults.Add($"{name}, which no badge says");
        }

        Assert.Empty(faults);
    }

    /// <summary>
    /// Leaves marks of a used day, so that ResetDailyTasks has something to clear.
    /// </summary>
    private static void FillDay()
    {
        DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, FullDay);
        DailyDataManager.Instance.SetData(StrConst.ActivityWheelTime, 1);
    }

    /// <summary>
    /// Sets the rank and then adds a crate with one of its items, so that there is something to put
    /// into the place that opens.
    /// </summary>
    private static void FillPlace()
    {
        PlayDataControl.I.SetData("MiLevel", BeforeSecondPlace);
        TreasureBoxControl.I.AddTreasureBox(1);
        TreasureBoxControl.GetBoxItemId(1).Hold(1);
    }

    private static void Receive(int item) => UserItemControl.I.AddItem(new UserItemData(item, Plenty), ItemWayInfo.Default);

    /// <summary>
    /// Builds the answer of a ranking query. One empty entry in the list is enough to mean that
    /// somebody was first; a target level of 10 gives the category "NIRank-GG_10".
    /// </summary>
    private static QueryRankResponseData SomebodyFirst()
    {
        var level = NIRankRewardDictionary.GetParamList()[0].targetLv;
        return new() { data = new() { dataList = [new QueryRankData { category = $"NIRank-GG_{level}", rankList = [new()] }] } };
    }

    // Updates all badges and then reads them.
    private static List<string> ReadAnew()
    {
        RedDotCtr.I.NotifyAll(Enum.GetValues<RedDotType>());
        return Read();
    }

    /// <summary>
    /// Gives one line per badge in the listed windows, hidden ones included: its name, a space and
    /// its content, or "^" for an arrow with content. Badges without a KitBadge are left out.
    /// Nothing is updated here.
    /// </summary>
    private static List<string> Read() =>
    [
        .. from window in Windows.UIList.Values
           from badge in window.gameObject.GetComponentsInChildren<RedDotItemBase>(includeInactive: true)
           let face = badge.redDotObj?.GetComponent<KitBadge>()
           where face is not null
           select $"{new Call(TapReason.Badge, badge.SceneObject).Name} {(face.Content.Length > 0 && face.IsArrow ? "^" : face.Content)}",
    ];
}
