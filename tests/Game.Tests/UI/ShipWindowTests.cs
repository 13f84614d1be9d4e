/*
 * Checks the windows that tell the player of a new star or a new wingman, and where closing them
 * leads. The constructor listens for SwitchHomeMenu and keeps the arguments of each message in
 * menuRequests, so a test can tell which window was asked for, or that none was. OpenWindow shows
 * a window directly through the UIModule and runs some frames before the test reads or closes it.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class ShipWindowTests : IDisposable
{
    private const int BobbinWingmanId = 1, GlimWingmanId = 2;

    private readonly PlayerRun player = new();
    private readonly List<object?[]?> menuRequests = [];

    public ShipWindowTests() => MsgDispatcher.AddEventListener(MyGlobalEventType.SwitchHomeMenu, menuRequests.Add);

    public void Dispose() => player.Dispose();

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// The first value is the row of the star before the upgrade. From 50302 the ship has reached
    /// 50402 and can go on, while after 50902 no further star is offered and the hangar opens with
    /// the ship's id.
    /// </summary>
    [Theory]
    [InlineData(50302, UIEnum.ShipUpStarUI)]
    [InlineData(50902, UIEnum.ShipCustomUI)]
    public void ClosingTheStarWindowLeadsToTheNextStarOrTheHangar(int before, UIEnum next)
    {
        var window = OpenWindow<AdvancedSuccessUI>(STRItemType.PlayerShip, PlayerShipDictionary.GetParam(before));
        // When the next window opens, the stack of windows closes this one as well.
        MsgDispatcher.AddEventListener(MyGlobalEventType.SwitchHomeMenu, _ => window.CloseByWeight(10));
        window.CloseSelf();
        object?[] expected = next == UIEnum.ShipCustomUI ? [next, 50002] : [next, STRItemType.PlayerShip, PlayerShipDictionary.GetParam(before + 100)];
        // The window is closed twice here, by the listener and by CloseSelf, but it may ask for
        // the next window just once.
        Assert.Equal(expected, Assert.Single(menuRequests));
        Assert.Null(UIModule.GetUI<AdvancedSuccessUI>());
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void TheWingmanSkillIsShownOnlyWhenChangedByTheStar(int star, bool isTold)
    {
        WingmanControl.I.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        // The star is set before the window opens, as the window compares the skill of the star
        // reached with the one before.
        WingmanControl.I.SetWingmanStar(BobbinWingmanId, star);
        Assert.Equal(isTold, OpenWindow<AdvancedSuccessUI>(STRItemType.WingMan, WingmanDictionary.GetParam(BobbinWingmanId)).Get("buff2").ActiveSelf);
    }

    [Fact]
    public void ClosingAllWindowsDoesNotLeadToTheNextStar()
    {
        OpenWindow<AdvancedSuccessUI>(STRItemType.PlayerShip, PlayerShipDictionary.GetParam(50302));
        // This way of closing must send no request, or a new window would open just after all were
        // closed.
        UIOrderManager.Instance.CloseAll();
        Assert.Empty(menuRequests);
        Assert.Null(UIModule.GetUI<AdvancedSuccessUI>());
    }

    [Fact]
    public void ANewWingmanShowsItsStartingValuesAndTheFirstIsDeployed()
    {
        var window = OpenWindow<GetShipUI>(STRItemType.WingMan, WingmanDictionary.GetParam(BobbinWingmanId));
        var (level, star) = (WingmanPropertiesDictionary.GetParam(10001)!, WingmanStarProDictionary.GetParam(10001)!);
        // The health shown is the sum of the level's row and the star's row, both with the id
        // 10001 for this wingman.
        Assert.Equal((level.HP + star.AddHP).ToString(), window.Get<PropertiesShowItem>("PropertiesShowItem0").text2!.Content);
        Assert.Equal($"Firepower {star.WingmanATK}%", window.Get<SkillItem>("buff1").desText!.Value);
        player.Game.Press<GetShipUI>("btnBGClose");
        Assert.Null(UIModule.GetUI<GetShipUI>());
        Assert.Empty(menuRequests);
        OpenWindow<GetShipUI>(STRItemType.WingMan, WingmanDictionary.GetParam(GlimWingmanId));
        player.Game.Press<GetShipUI>("btnBGClose");
        // The test itself deploys nobody, so the first wingman got its place through the window,
        // and the second must not take it.
        Assert.Equal(BobbinWingmanId, WingmanControl.I.GetCurrentUseWingman(0));
    }

    private T OpenWindow<T>(params object?[] args) where T : BaseUI, new()
    {
        var window = UIModule.Show<T>(args)!;
        player.Game.RunFrames(20);
        return window;
    }
}
