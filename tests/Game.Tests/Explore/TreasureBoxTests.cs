using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class TreasureBoxTests : IDisposable
{
    private const int SmallCrate = 10006, LargeCrate = 10008;
    private const string Opened = "ExploreBoxCount_";

    private readonly PlayerRun player = new();

    private static TreasureBoxControl Boxes => TreasureBoxControl.I;

    private static UserItemControl Bag => UserItemControl.I;

    private static List<UserTempPackage> Rewards => TempDataManager.Instance.GetMyTempPackages();

    private static KitButton OpenNow => WindowHands.Find<TreasureBoxSpeedUpUI>()!.Get<KitButton>("btn_unlock");

    private static TreasureBoxState[] States => [.. Enumerable.Range(0, TreasureBoxControl.TrenchCount).Select(Boxes.GetBoxState)];

    public void Dispose() => player.Dispose();

    [Fact]
    public void ACrateOpensWhileNobodyPlaysAndIsEmptiedOnce()
    {
        SmallCrate.Hold(2);
        Assert.Equal(TreasureBoxState.Empty, Boxes.GetBoxState(0));
        PutIntoFirst("btn_add1");
        Assert.Equal((TreasureBoxState.Opening, 1), (Boxes.GetBoxState(0), Bag.GetItemNum(SmallCrate)));
        // The other places need a higher rank. A crate that finds no place stays in the player's bag.
        player.Game.Press<TreasureBoxAddUI>("btn_add1");
        Assert.Equal(1, Bag.GetItemNum(SmallCrate));

        // In between, another player uses the same device, and has separate places.
        player.Return(TimeSpan.FromMinutes(30), user: "8");
        Assert.Equal(TreasureBoxState.Empty, Boxes.GetBoxState(0));
        player.Return(user: "0");
        player.Return(TimeSpan.FromMinutes(20));
        Assert.Equal(TreasureBoxState.Opening, Boxes.GetBoxState(0));
        player.Return(TimeSpan.FromMinutes(20));
        Assert.Equal((TreasureBoxState.Ready, true), (Boxes.GetBoxState(0), Boxes.CheckBoxClaim()));

        // The place is free after the first tap, and the second does not ask for another crate.
        TapPlace(0, taps: 2);
        Assert.Null(WindowHands.Find<TreasureBoxAddUI>());
        Assert.Equal((TreasureBoxState.Empty, 1, 1), (Boxes.GetBoxState(0), Rewards.Count, PlayDataControl.I.GetData(Opened + 0)));
        Boxes.GetBoxReward(0);
        Assert.Single(Rewards);
    }

    [Fact]
    public void AKeyOpensACrateAtOnce()
    {
        LargeCrate.Hold(1);
        PutIntoFirst("btn_add3");
        player.Game.Press<TreasureBoxAddUI>("btn_close");
        player.Game.FrameUntil(static () => WindowHands.Find<TreasureBoxAddUI>() is null);
        TapPlace(0);
        Assert.Equal(ButtonLook.Unaffordable, OpenNow.Look);
        player.Game.Press<TreasureBoxSpeedUpUI>("btn_unlock");
        Assert.Equal(TreasureBoxState.Opening, Boxes.GetBoxState(0));
        player.Game.Press<LackingItemUI>("Btn_Close");
        Bag.AddItem(new UserItemData(TreasureBoxControl.KeyItemId, 1), ItemWayInfo.Default);
        Assert.Equal(ButtonLook.Go, OpenNow.Look);
        player.Game.Press<TreasureBoxSpeedUpUI>("btn_unlock");
        Assert.Equal(
            (TreasureBoxState.Empty, 0, 1, 1),
            (Boxes.GetBoxState(0), Bag.GetItemNum(TreasureBoxControl.KeyItemId), Rewards.Count, PlayDataControl.I.GetData(Opened + 2)));

        // The countdown of the opened box is gone, so it does not open the next box.
        Boxes.AddTreasureBox(2);
        Boxes.SpeedUp(0, 7200);
        Assert.Equal(TreasureBoxState.Opening, Boxes.GetBoxState(0));
        Boxes.SpeedUp(0, 7200);
        Assert.Equal(TreasureBoxState.Ready, Boxes.GetBoxState(0));
    }

    [Fact]
    public void RanksUnlockCratePlacesAtOnceAndForGood()
    {
        PlayDataControl.I.SetData("MiLevel", 5);
        MilitaryControl.I.RaiseLevel();
        Assert.Equal("EELLLL", Write());
        // As in the record of an older version: the player has the rank, but the place is still locked.
        PlayDataControl.I.SetData("MiLevel", 12);
        player.Return();
        Assert.Equal("EEELLL", Write());
        PlayDataControl.I.SetData("MiLevel", 1);
        Boxes.CheckMilitaryRank();
        Assert.Equal("EEELLL", Write());

        static string Write() => string.Concat(States.Select(static state => state.ToString()[0]));
    }

    // A box that the table no longer knows leaves its place free, and a box whose countdown is lost is open.
    [Theory]
    [InlineData(2, 2, TreasureBoxState.Ready)]
    [InlineData(2, 0, TreasureBoxState.Empty)]
    [InlineData(3, 7, TreasureBoxState.Ready)]
    [InlineData(3, 2, TreasureBoxState.Ready)]
    public void ADamagedSaveDoesNotBlockACratePlace(int state, int box, TreasureBoxState expected)
    {
        PlayDataControl.I.SetData("ExploreBoxstate_1", state);
        PlayDataControl.I.SetData("ExploreBoxid_1", box);
        Boxes.GetData();
        Assert.Equal((expected, expected == TreasureBoxState.Ready), (Boxes.GetBoxState(1), Boxes.GetBoxDetail(1) is not null));
    }

    private void PutIntoFirst(string crate)
    {
        TapPlace(0);
        player.Game.Press<TreasureBoxAddUI>(crate);
    }

    private void TapPlace(int place, int taps = 1)
    {
        if (WindowHands.Find<TreasureBoxUI>() is null)
            FerroxEntry.GetModule<UIModule>().Show<TreasureBoxUI>();
        player.Game.FrameUntil(() => WindowHands.Find<TreasureBoxUI>() is not null && Finger.FindTapPosition(Touch()) is not null);
        player.Game.Tap(Touch(), taps);
        // Waits until the window that the tap opens has slid in.
        player.Game.Frame(40);

        SceneObject Touch() => WindowHands.Find<TreasureBoxUI>()!.Get("BoxItemsRect").Transform.GetChild(place).Find("Touch")!.SceneObject;
    }
}
