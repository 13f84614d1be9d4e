/*
 * Tests the window that raises a ship's rank: its slots are charged one after another, and when
 * all are charged the same button raises the rank. ShipRankControl holds the rank and slot levels,
 * and UserItemControl the items that pay for them. The tests set these up before they open the
 * window, since its first look depends on them, and then compare what it shows with the control
 * and the tables.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class RankWindowTests : IDisposable
{
    private const STRItemType ShipItemType = STRItemType.PlayerShip;
    private const int KestrelShipId = 50002;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The property has the name of its type. C# allows this, and ShipRankControl.I in its body
    /// still means the static member of the type.
    /// </summary>
    private static ShipRankControl ShipRankControl => ShipRankControl.I;

    /// <summary>
    /// Looks up the row for the rank the ship has now, so after a rise it gives another row; a test
    /// that needs the old prices must keep the old row.
    /// </summary>
    private static PlayerRankUp CurrentRank => ShipRankControl.GetCurPlayerRankUp(KestrelShipId)!;

    [Fact]
    public void SlotsAreChargedOneByOneAndThenTheRankRises()
    {
        var first = CurrentRank;
        var slots = ShipRankControl.GetShipSlotProps(ShipItemType, KestrelShipId);
        // Gives exactly the price of all slots and of one rise. That is why nothing may be left
        // after the rise and why the next charge must fail.
        for (var i = 0; i < slots.Length; i++)
            GiveItems(first.ChargeConsume);
        GiveItems(first.RankUpConsume);
        var window = OpenWindow(ShipItemType, KestrelShipId);
        player.Game.RunUntil(static () => GameRun.IsSoundPlaying("Home"));
        for (var charged = 0; charged < slots.Length; charged++)
        {
            // Slots below the number charged are lit, and the next one alone tells its gain. With
            // three slots and one charged, the states are (true, false), (false, true) and (false,
            // false).
            Assert.Equal(Enumerable.Range(0, slots.Length).Select(slot => (slot < charged, slot == charged)), ReadSlots(window));
            player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        }

        var gains = ShipRankControl.GetShipRankProp(ShipItemType, KestrelShipId);
        Assert.Equal(slots.Select(static slot => (slot.Key, slot.Value)), gains.Select(static gain => (gain.Key, gain.Value)));
        // Charging the slots must not have touched the items meant for the rise.
        Assert.All(first.RankUpConsume.Chunk(2), static pair => Assert.Equal(pair[1], UserItemControl.I.GetItemNum(pair[0])));
        player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        // With all slots charged, the press raises the rank from 0 to 1 and sets the slot level
        // back to 0 for the new rank.
        Assert.Equal((1, 0, "LV.1"), (CurrentRank.Rank, ShipRankControl.GetShipSlotLevel(ShipItemType, KestrelShipId), window.Get<Text>("Txt_Level").Content));
        Assert.All(first.RankUpConsume.Chunk(2), static pair => Assert.Equal(0, UserItemControl.I.GetItemNum(pair[0])));
        Assert.Equal(EquipmentProperties.ParseList(CurrentRank.BreakProp)[0].ToString(plus: true), window.Get<Text>("Txt_Props").Content);
        player.Game.RunFrames(2);
        // The victory music takes the place of the home music until the player presses
        // Img_NewLevel.
        Assert.Equal((true, false), (GameRun.IsSoundPlaying("Victory"), GameRun.IsSoundPlaying("Home")));
        player.Game.Press<ShipMegaEvolveUI>("Img_NewLevel");
        Assert.True(GameRun.IsSoundPlaying("Home"));

        // No items are left, so this press opens the window about the lacking item and the slot
        // stays uncharged.
        player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Assert.Equal(0, ShipRankControl.GetShipSlotLevel(ShipItemType, KestrelShipId));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Goes through the ships in the rank table and counts the different icons on the visible
    /// slots. Two slots with the same icon, or one without any, make the count smaller than the
    /// number of slots.
    /// </summary>
    [Fact]
    public void EachRankSlotHasItsOwnIcon()
    {
        foreach (var ship in PlayerRankUpDictionary.GetParamList().Select(static row => row.ShipID).Distinct())
        {
            var window = OpenWindow(ShipItemType, ship);
            var signs = window.Get("EvolveParents").GetChildrenTransform().FindAll(static slot => slot.SceneObject.ActiveSelf)
                .ConvertAll(static slot => slot.Find("Kind")!.GetComponent<Image>()!.Sprite?.Name);
            Assert.Equal(ShipRankControl.GetShipSlotProps(ShipItemType, ship).Length, signs.Distinct().Count(static sign => sign is not null));
            // The window has to be gone before the next ship, because OpenWindow finds it by type
            // and could otherwise return the old one.
            window.CloseSelf();
            player.Game.RunUntil(static () => WindowActions.FindWindow<ShipMegaEvolveUI>() is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AShipAtTheHighestRankShowsNoFurtherPrice()
    {
        // Both levels must be at their end before the window opens: the highest rank with all of
        // its slots charged.
        ShipRankControl.SetShipRankLevel(ShipItemType, KestrelShipId, ShipRankControl.GetShipMaxRankLevel(ShipItemType, KestrelShipId));
        ShipRankControl.SetShipSlotLevel(ShipItemType, KestrelShipId, ShipRankControl.GetShipSlotProps(ShipItemType, KestrelShipId).Length);
        var window = OpenWindow(ShipItemType, KestrelShipId);
        Assert.Equal(
            (false, false, true, false),
            (window.Get("Charge").ActiveSelf, window.Get("Btn_Charge").ActiveSelf, window.Get("Img_Max").ActiveSelf, window.Get("Txt_NextProp").ActiveSelf));
    }

    /// <summary>
    /// There is no row for this id, so the window has to close by itself. OpenWindow isn't used, as
    /// it waits for a window to appear.
    /// </summary>
    [Fact]
    public void TheRankWindowClosesIfItsTableRowIsMissing()
    {
        FerroxEntry.GetModule<UIModule>().Show<ShipMegaEvolveUI>(STRItemType.WingMan, 99);
        player.Game.RunFrames(60);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<ShipMegaEvolveUI>());
    }

    /// <summary>
    /// Prices are flat arrays of item id and count in turn, so [5, 10, 6, 20] gives ten of item 5
    /// and twenty of item 6.
    /// </summary>
    private static void GiveItems(int[] price)
    {
        foreach (var pair in price.Chunk(2))
            UserItemControl.I.OnlyAddItem(pair[0], pair[1]);
    }

    // Whether each slot is charged, and whether it shows what it will give.
    private static IEnumerable<(bool IsCharged, bool TellsGain)> ReadSlots(ShipMegaEvolveUI window)
        => from slot in window.Get("EvolveParents").GetChildrenTransform()
           where slot.SceneObject.ActiveSelf
           select (slot.Find("State")!.GetComponent<KitIndicator>()!.IsLit, slot.Find("Gain")!.SceneObject.ActiveSelf);

    /// <summary>
    /// Shows the window and waits until it can be found, then runs 20 more frames before its
    /// contents are read or pressed.
    /// </summary>
    private ShipMegaEvolveUI OpenWindow(STRItemType kind, int id)
    {
        FerroxEntry.GetModule<UIModule>().Show<ShipMegaEvolveUI>(kind, id);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ShipMegaEvolveUI>() is not null);
        player.Game.RunFrames(20);
        return WindowActions.FindWindow<ShipMegaEvolveUI>()!;
    }
}
