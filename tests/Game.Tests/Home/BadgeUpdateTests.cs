/*
 * Checks that badges follow the game's changes without being asked to. Each row of the table opens
 * a window, causes one change and then compares what the badges show on their own with what they
 * show after a forced refresh. A difference means that the change didn't notify a badge. A row
 * whose change alters no badge is a fault too, because it would prove nothing. All rows run in one
 * game, one after another, so what an earlier row gives or opens is still there in the later ones.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class BadgeUpdateTests : IDisposable
{
    private const int ShipCallId = 2;
    private const int GiftPackId = 1;
    private const int ReceivedItemCount = 1000;
    private const int FullDayPoints = 100;
    private const int MilitaryLevelBeforeSecondBoxPlace = 5;

    // Changes after which badges must be updated: the name of the change, the window that is open, the change itself, and what has to happen before it.
    private static readonly (string Name, Action Open, Action<GameRun> Happen, Action? Prepare)[] ChangesThatUpdateBadges =
    [
        ("ships are called", static () => UIModule.Show<UserStateUI>(), static _ => ActivitySystem.I.CheckActivityOpen(), null),
        ("the gift of the call is taken", static () => CallOfShipActControl.I.ActivityInfo_Call!.JumpToUI(),
            static _ => CallOfShipActControl.I.TryBuyPack(GiftPackId), null),
        ("somebody was first on a level", static () => UIModule.Show<NIMissionUI>(),
            static _ => MsgDispatcher.SendMessage(MyGlobalEventType.QueryRankResponse, CreateFirstPlaceReply()), null),
        ("goods are bought", static () => UIModule.Show<TasksUI>(TaskType.DailyTask),
            static _ => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_BuyDailyGoods, 1), null),
        ("a day begins", static () => UIModule.Show<TasksUI>(TaskType.DailyTask), static _ => DailyDataManager.Instance.ResetDailyTasks(), FillDailyPoints),
        ("pieces come", static () => UIModule.Show<WingmanCustomUI>(0), static _ => ReceiveItem(WingmanDictionary.GetParamList()[0].unlockItem[0]), null),
        ("keys come", static () => UIModule.Show<ShopUI>(),
            static _ => ReceiveItem(SupplyInfoDictionary.GetParam((int)SupplyType.EquipmentBoxMiddle)!.KeyId), null),
        ("a pilot is called for nothing", static () => UIModule.Show<ShopUI>(), static _ => PilotControl.I.RecordFreeDrawUse(), null),
        ("the wheel turns for nothing", static () => UIModule.Show<LuckyDrawUI>(), static run => run.Press<LuckyDrawUI>("Btn_Free"), null),
        ("a rank opens a place for crates", static () => UIModule.Show<ExploreUI>(), static _ => MilitaryControl.I.RaiseLevel(), FillTreasureBoxPlace),
    ];

    // Begins on a weekend, when the event "ship call" is open.
    private readonly PlayerRun player = new(
        new DateTime(2026, 3, 14, 10, 0, 0, DateTimeKind.Utc),
        static () => ((TestPlatform)NativeBridge.Current).Answers["getOnlineConfigParams"] = $"{ShipCallId}");

    /// <summary>
    /// Wins all missions first, because screens are locked behind missions and the windows in the
    /// table have to open.
    /// </summary>
    public BadgeUpdateTests() => MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ChangesNotifyTheAffectedBadges()
    {
        // Faults are collected and only asserted at the end, so one run names all rows that fail.
        var faults = new List<string>();
        foreach (var (name, open, happen, prepare) in ChangesThatUpdateBadges)
        {
            // The preparation comes before the baseline is read, so its own effect on the badges
            // isn't taken for the effect of the change.
            prepare?.Invoke();
            open();
            player.Game.RunFrames(60);
            // The refresh makes the baseline true even if an earlier row has left a badge out of
            // date.
            var before = RefreshAndReadBadges();
            happen(player.Game);
            player.Game.RunFrames(60);
            // The order matters: the badges are read as they stand and only then refreshed. The
            // other way round both lists would be equal and a missing notification would go
            // unnoticed.
            var (shown, now) = (ReadBadges(), RefreshAndReadBadges());
            // A badge that still shows 1 but should show 2 is in the second list only, so it is
            // reported with its path and the right content.
            faults.AddRange(now.Except(shown).Select(badge => $"{name}: {badge}"));
            if (now.SequenceEqual(before))
                faults.Add($"{name}, which no badge says");
        }

        Assert.Empty(faults);
    }

    private static void FillDailyPoints()
    {
        DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, FullDayPoints);
        DailyDataManager.Instance.SetData(StrConst.ActivityWheelTime, 1);
    }

    /// <summary>
    /// Sets the level to 5, adds one box and hands over the item of another, so that the level
    /// raised by the table's row can matter to a badge.
    /// </summary>
    private static void FillTreasureBoxPlace()
    {
        PlayDataControl.I.SetData("MiLevel", MilitaryLevelBeforeSecondBoxPlace);
        TreasureBoxControl.I.AddTreasureBox(1);
        TreasureBoxControl.GetBoxItemId(1).GiveToPlayer(1);
    }

    private static void ReceiveItem(int item) => UserItemControl.I.AddItem(new UserItemData(item, ReceivedItemCount), ItemWayInfo.Default);

    private static QueryRankResponseData CreateFirstPlaceReply()
    {
        // The category has to end in a level that has a reward row, so the level is taken from the
        // first row. One blank entry in the rank list stands for the player who was first.
        var level = NIRankRewardDictionary.GetParamList()[0].targetLv;
        return new() { data = new() { dataList = [new QueryRankData { category = $"NIRank-GG_{level}", rankList = [new()] }] } };
    }

    // Updates all badges and then reads them.
    private static List<string> RefreshAndReadBadges()
    {
        RedDotCtr.I.NotifyAll(Enum.GetValues<RedDotType>());
        return ReadBadges();
    }

    /// <summary>
    /// Hidden badges are read as well and give a line with empty content. So a badge that should
    /// have vanished is also found as a difference.
    /// </summary>
    private static List<string> ReadBadges() =>
    [
        .. from window in UIModule.UIList.Values
           from badge in window.gameObject.GetComponentsInChildren<RedDotItemBase>(includeInactive: true)
           let face = badge.redDotObj?.GetComponent<KitBadge>()
           where face is not null
           select $"{new TapTarget(TapReason.Badge, badge.SceneObject).Path} {(face.Content.Length > 0 && face.IsArrow ? "^" : face.Content)}",
    ];
}
