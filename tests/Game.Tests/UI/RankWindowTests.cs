using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class RankWindowTests : IDisposable
{
    private const STRItemType Ships = STRItemType.PlayerShip;
    private const int Kestrel = 50002;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    private static ShipRankControl Ranks => ShipRankControl.I;

    private static PlayerRankUp Rank => Ranks.GetCurPlayerRankUp(Kestrel)!;

    [Fact]
    public void SlotsAreChargedOneByOneAndThenTheRankRises()
    {
        var first = Rank;
        var slots = Ranks.GetShipSlotProps(Ships, Kestrel);
        for (var i = 0; i < slots.Length; i++)
            Give(first.ChargeConsume);
        Give(first.RankUpConsume);
        var window = Open(Ships, Kestrel);
        player.Game.FrameUntil(static () => GameRun.IsHeard("Home"));
        for (var charged = 0; charged < slots.Length; charged++)
        {
            Assert.Equal(Enumerable.Range(0, slots.Length).Select(slot => (slot < charged, slot == charged)), SlotsOf(window));
            player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        }

        Assert.Equal(slots.Select(static slot => (slot.Key, slot.Value)), Ranks.GetShipRankProp(Ships, Kestrel).Select(static gain => (gain.Key, gain.Value)));
        Assert.All(first.RankUpConsume.Chunk(2), static pair => Assert.Equal(pair[1], UserItemControl.I.GetItemNum(pair[0])));
        player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        Assert.Equal((1, 0, "LV.1"), (Rank.Rank, Ranks.GetShipSlotLevel(Ships, Kestrel), window.Get<Text>("Txt_Level").Content));
        Assert.All(first.RankUpConsume.Chunk(2), static pair => Assert.Equal(0, UserItemControl.I.GetItemNum(pair[0])));
        Assert.Equal(EquipmentProperties.ParseList(Rank.BreakProp)[0].ToString(plus: true), window.Get<Text>("Txt_Props").Content);
        player.Game.Frame(2);
        Assert.Equal((true, false), (GameRun.IsHeard("Victory"), GameRun.IsHeard("Home")));
        player.Game.Press<ShipMegaEvolveUI>("Img_NewLevel");
        Assert.True(GameRun.IsHeard("Home"));

        player.Game.Press<ShipMegaEvolveUI>("Btn_Charge");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal(0, Ranks.GetShipSlotLevel(Ships, Kestrel));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void EachRankSlotHasItsOwnIcon()
    {
        foreach (var ship in PlayerRankUpDictionary.GetParamList().Select(static row => row.ShipID).Distinct())
        {
            var window = Open(Ships, ship);
            var signs = window.Get("EvolveParents").GetChildrenTransform().FindAll(static slot => slot.SceneObject.ActiveSelf)
                .ConvertAll(static slot => slot.Find("Kind")!.GetComponent<Image>()!.Sprite?.Name);
            Assert.Equal(Ranks.GetShipSlotProps(Ships, ship).Length, signs.Distinct().Count(static sign => sign is not null));
            window.CloseSelf();
            player.Game.FrameUntil(static () => WindowHands.Find<ShipMegaEvolveUI>() is null);
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void AShipAtTheHighestRankShowsNoFurtherPrice()
    {
        Ranks.SetShipRankLevel(Ships, Kestrel, Ranks.GetShipMaxRankLevel(Ships, Kestrel));
        Ranks.SetShipSlotLevel(Ships, Kestrel, Ranks.GetShipSlotProps(Ships, Kestrel).Length);
        var window = Open(Ships, Kestrel);
        Assert.Equal(
            (false, false, true, false),
            (window.Get("Charge").ActiveSelf, window.Get("Btn_Charge").ActiveSelf, window.Get("Img_Max").ActiveSelf, window.Get("Txt_NextProp").ActiveSelf));
    }

    [Fact]
    public void TheRankWindowClosesIfItsTableRowIsMissing()
    {
        FerroxEntry.GetModule<UIModule>().Show<ShipMegaEvolveUI>(STRItemType.WingMan, 99);
        player.Game.Frame(60);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<ShipMegaEvolveUI>());
    }

    private static void Give(int[] price)
    {
        foreach (var pair in price.Chunk(2))
            UserItemControl.I.OnlyAddItem(pair[0], pair[1]);
    }

    // Whether each slot is charged, and whether it shows what it will give.
    private static IEnumerable<(bool IsCharged, bool TellsGain)> SlotsOf(ShipMegaEvolveUI window)
        => from slot in window.Get("EvolveParents").GetChildrenTransform()
           where slot.SceneObject.ActiveSelf
           select (slot.Find("State")!.GetComponent<KitLight>()!.IsLit, slot.Find("Gain")!.SceneObject.ActiveSelf);

    private ShipMegaEvolveUI Open(STRItemType kind, int id)
    {
        FerroxEntry.GetModule<UIModule>().Show<ShipMegaEvolveUI>(kind, id);
        player.Game.FrameUntil(static () => WindowHands.Find<ShipMegaEvolveUI>() is not null);
        player.Game.Frame(20);
        return WindowHands.Find<ShipMegaEvolveUI>()!;
    }
}
