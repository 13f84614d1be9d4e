using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class ShipWindowTests : IDisposable
{
    private const int Bobbin = 1, Glim = 2;

    private readonly PlayerRun player = new();
    private readonly List<object?[]?> ways = [];

    public ShipWindowTests() => MsgDispatcher.AddEventListener(MyGlobalEventType.SwitchHomeMenu, ways.Add);

    public void Dispose() => player.Dispose();

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    [Theory]
    [InlineData(50302, UIEnum.ShipUpStarUI)]
    [InlineData(50902, UIEnum.ShipCustomUI)]
    public void ClosingTheStarWindowLeadsToTheNextStarOrTheHangar(int before, UIEnum next)
    {
        var window = Open<AdvancedSuccessUI>(STRItemType.PlayerShip, PlayerShipDictionary.GetParam(before));
        // When the next window opens, the stack of windows closes this one as well.
        MsgDispatcher.AddEventListener(MyGlobalEventType.SwitchHomeMenu, _ => window.CloseByWeight(10));
        window.CloseSelf();
        object?[] expected = next == UIEnum.ShipCustomUI ? [next, 50002] : [next, STRItemType.PlayerShip, PlayerShipDictionary.GetParam(before + 100)];
        Assert.Equal(expected, Assert.Single(ways));
        Assert.Null(Windows.GetUI<AdvancedSuccessUI>());
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void TheWingmanSkillIsShownOnlyWhenChangedByTheStar(int star, bool isTold)
    {
        WingmanControl.I.AddWingman(Bobbin, ItemWayInfo.Default);
        WingmanControl.I.SetWingmanStar(Bobbin, star);
        Assert.Equal(isTold, Open<AdvancedSuccessUI>(STRItemType.WingMan, WingmanDictionary.GetParam(Bobbin)).Get("buff2").ActiveSelf);
    }

    [Fact]
    public void ClosingAllWindowsDoesNotLeadToTheNextStar()
    {
        Open<AdvancedSuccessUI>(STRItemType.PlayerShip, PlayerShipDictionary.GetParam(50302));
        UIOrderManager.Instance.CloseAll();
        Assert.Empty(ways);
        Assert.Null(Windows.GetUI<AdvancedSuccessUI>());
    }

    [Fact]
    public void ANewWingmanShowsItsStartingValuesAndTheFirstIsDeployed()
    {
        var window = Open<GetShipUI>(STRItemType.WingMan, WingmanDictionary.GetParam(Bobbin));
        var (level, star) = (WingmanPropertiesDictionary.GetParam(10001)!, WingmanStarProDictionary.GetParam(10001)!);
        Assert.Equal((level.HP + star.AddHP).ToString(), window.Get<PropertiesShowItem>("PropertiesShowItem0").text2!.Content);
        Assert.Equal($"Firepower {star.WingmanATK}%", window.Get<SkillItem>("buff1").desText!.Value);
        player.Game.Press<GetShipUI>("btnBGClose");
        Assert.Null(Windows.GetUI<GetShipUI>());
        Assert.Empty(ways);
        Open<GetShipUI>(STRItemType.WingMan, WingmanDictionary.GetParam(Glim));
        player.Game.Press<GetShipUI>("btnBGClose");
        Assert.Equal(Bobbin, WingmanControl.I.GetCurrentUseWingman(0));
    }

    private T Open<T>(params object?[] args) where T : BaseUI, new()
    {
        var window = Windows.Show<T>(args)!;
        player.Game.Frame(20);
        return window;
    }
}
