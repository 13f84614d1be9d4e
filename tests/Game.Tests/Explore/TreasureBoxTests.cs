/*
 * Tests the places where a player's crates open over time: filling a place, waiting, opening with
 * a key, emptying, and unlocking places by rank. A place goes from empty through opening to ready,
 * and back to empty once its reward is taken. The tests act mainly through the windows, with
 * TapPlace and PutCrateIntoFirstPlace, and read the results from the box control, the player's
 * items and the waiting rewards. Restarts with a time span let the countdown run while the game is
 * closed.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class TreasureBoxTests : IDisposable
{
    private const int SmallCrateItemId = 10006, LargeCrateItemId = 10008;
    /// <summary>
    /// The key ends with the number of the box, counted from 0: the crate of btn_add1 is counted
    /// under 0 and that of btn_add3 under 2.
    /// </summary>
    private const string OpenedCountKeyPrefix = "ExploreBoxCount_";

    private readonly PlayerRun player = new();

    /// <summary>
    /// The property shares its name with its type, which C# allows. The instance is fetched anew at
    /// each use, so the tests don't hold on to one from before a restart.
    /// </summary>
    private static TreasureBoxControl TreasureBoxControl => TreasureBoxControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static List<UserTempPackage> WaitingRewards => TempDataManager.Instance.GetMyTempPackages();

    private static KitButton OpenNowButton => WindowActions.FindWindow<TreasureBoxSpeedUpUI>()!.Get<KitButton>("btn_unlock");

    private static TreasureBoxSlotState[] BoxStates => [.. Enumerable.Range(0, TreasureBoxControl.TrenchCount).Select(TreasureBoxControl.GetBoxState)];

    public void Dispose() => player.Dispose();

    [Fact]
    public void ACrateOpensWhileNobodyPlaysAndIsEmptiedOnce()
    {
        SmallCrateItemId.GiveToPlayer(2);
        Assert.Equal(TreasureBoxSlotState.Empty, TreasureBoxControl.GetBoxState(0));
        PutCrateIntoFirstPlace("btn_add1");
        Assert.Equal((TreasureBoxSlotState.Opening, 1), (TreasureBoxControl.GetBoxState(0), UserItemControl.GetItemNum(SmallCrateItemId)));
        // The other places need a higher rank. A crate that finds no place stays in the player's bag.
        player.Game.Press<TreasureBoxAddUI>("btn_add1");
        Assert.Equal(1, UserItemControl.GetItemNum(SmallCrateItemId));

        // In between, another player uses the same device, and has separate places.
        player.CloseAndRestart(TimeSpan.FromMinutes(30), user: "8");
        Assert.Equal(TreasureBoxSlotState.Empty, TreasureBoxControl.GetBoxState(0));
        player.CloseAndRestart(user: "0");
        // About 50 minutes have passed since the crate was placed when this start is checked, and
        // about 70 at the next, so its opening time must lie between the two.
        player.CloseAndRestart(TimeSpan.FromMinutes(20));
        Assert.Equal(TreasureBoxSlotState.Opening, TreasureBoxControl.GetBoxState(0));
        player.CloseAndRestart(TimeSpan.FromMinutes(20));
        Assert.Equal((TreasureBoxSlotState.Ready, true), (TreasureBoxControl.GetBoxState(0), TreasureBoxControl.CheckBoxClaim()));

        // The place is free after the first tap, and the second does not ask for another crate.
        TapPlace(0, taps: 2);
        // A tap on an empty place opens this window, so it would be here if the second tap had
        // counted.
        Assert.Null(WindowActions.FindWindow<TreasureBoxAddUI>());
        Assert.Equal(
            (TreasureBoxSlotState.Empty, 1, 1),
            (TreasureBoxControl.GetBoxState(0), WaitingRewards.Count, PlayDataControl.I.GetData(OpenedCountKeyPrefix + 0)));
        // Claiming a place that is already empty must not add a second reward.
        TreasureBoxControl.GetBoxReward(0);
        Assert.Single(WaitingRewards);
    }

    [Fact]
    public void AKeyOpensACrateAtOnce()
    {
        LargeCrateItemId.GiveToPlayer(1);
        PutCrateIntoFirstPlace("btn_add3");
        player.Game.Press<TreasureBoxAddUI>("btn_close");
        player.Game.RunUntil(static () => WindowActions.FindWindow<TreasureBoxAddUI>() is null);
        TapPlace(0);
        // Without a key the button shows that the player can't pay. Pressing it opens the window
        // for lacking items and leaves the crate as it is.
        Assert.Equal(ButtonLook.Unaffordable, OpenNowButton.Look);
        player.Game.Press<TreasureBoxSpeedUpUI>("btn_unlock");
        Assert.Equal(TreasureBoxSlotState.Opening, TreasureBoxControl.GetBoxState(0));
        player.Game.Press<LackingItemUI>("Btn_Close");
        // The speed-up window is still open when the key arrives, so the next check proves that
        // the button changes its look without being reopened.
        UserItemControl.AddItem(new UserItemData(TreasureBoxControl.KeyItemId, 1), ItemWayInfo.Default);
        Assert.Equal(ButtonLook.Go, OpenNowButton.Look);
        player.Game.Press<TreasureBoxSpeedUpUI>("btn_unlock");
        var openedCount = PlayDataControl.I.GetData(OpenedCountKeyPrefix + 2);
        Assert.Equal(
            (TreasureBoxSlotState.Empty, 0, 1, 1),
            (TreasureBoxControl.GetBoxState(0), UserItemControl.GetItemNum(TreasureBoxControl.KeyItemId), WaitingRewards.Count, openedCount));

        // The countdown of the opened box is gone, so it does not open the next box.
        TreasureBoxControl.AddTreasureBox(2);
        TreasureBoxControl.SpeedUp(0, 7200);
        // This box needs more than one step of 7200, so it must still be opening here, and the
        // second step finishes it.
        Assert.Equal(TreasureBoxSlotState.Opening, TreasureBoxControl.GetBoxState(0));
        TreasureBoxControl.SpeedUp(0, 7200);
        Assert.Equal(TreasureBoxSlotState.Ready, TreasureBoxControl.GetBoxState(0));
    }

    [Fact]
    public void RanksUnlockCratePlacesAtOnceAndForGood()
    {
        PlayDataControl.I.SetData("MiLevel", 5);
        // The raise itself must unlock the second place, without a restart.
        MilitaryControl.I.RaiseLevel();
        Assert.Equal("EELLLL", DescribeStates());
        // As in the record of an older version: the player has the rank, but the place is still locked.
        PlayDataControl.I.SetData("MiLevel", 12);
        player.CloseAndRestart();
        Assert.Equal("EEELLL", DescribeStates());
        // A lower rank must not lock a place again, even when the check is run explicitly.
        PlayDataControl.I.SetData("MiLevel", 1);
        TreasureBoxControl.CheckMilitaryRank();
        Assert.Equal("EEELLL", DescribeStates());

        // Writes each place as the first letter of its state, so EELLLL means two empty places
        // followed by four locked ones.
        static string DescribeStates() => string.Concat(BoxStates.Select(static state => state.ToString()[0]));
    }

    // A box that the table no longer knows leaves its place free, and a box whose countdown is lost is open.
    [Theory]
    [InlineData(2, 2, TreasureBoxSlotState.Ready)]
    [InlineData(2, 0, TreasureBoxSlotState.Empty)]
    [InlineData(3, 7, TreasureBoxSlotState.Ready)]
    [InlineData(3, 2, TreasureBoxSlotState.Ready)]
    public void ADamagedSaveDoesNotBlockACratePlace(int state, int box, TreasureBoxSlotState expected)
    {
        // Overwrites the saved state and box of the second place, which GetData then reads, so the
        // case needs no restart.
        PlayDataControl.I.SetData("ExploreBoxstate_1", state);
        PlayDataControl.I.SetData("ExploreBoxid_1", box);
        TreasureBoxControl.GetData();
        // Details of a box must exist exactly when the place is ready, as an empty place has none
        // to show.
        Assert.Equal((expected, expected == TreasureBoxSlotState.Ready), (TreasureBoxControl.GetBoxState(1), TreasureBoxControl.GetBoxDetail(1) is not null));
    }

    private void PutCrateIntoFirstPlace(string crate)
    {
        // Tapping the empty place opens the window that offers the crates. It stays open after the
        // choice, so a test can press it again or has to close it.
        TapPlace(0);
        player.Game.Press<TreasureBoxAddUI>(crate);
    }

    private void TapPlace(int place, int taps = 1)
    {
        if (WindowActions.FindWindow<TreasureBoxUI>() is null)
            FerroxEntry.GetModule<UIModule>().Show<TreasureBoxUI>();
        // The order of the conditions matters: FindTouchArea uses the window without a null check,
        // so the window has to be found first.
        player.Game.RunUntil(() => WindowActions.FindWindow<TreasureBoxUI>() is not null && TapHitTest.FindTapPosition(FindTouchArea()) is not null);
        player.Game.Tap(FindTouchArea(), taps);
        // Waits until the window that the tap opens has slid in.
        player.Game.RunFrames(40);

        // Looks the area up at each call, because it does not exist before the window is there.
        SceneObject FindTouchArea() => WindowActions.FindWindow<TreasureBoxUI>()!.Get("BoxItemsRect").Transform.GetChild(place).Find("Touch")!.SceneObject;
    }
}
