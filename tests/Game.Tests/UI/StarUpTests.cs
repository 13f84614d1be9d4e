using System.Globalization;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class StarUpTests : IDisposable
{
    private const int Kestrel = 50002, KestrelRow = 50102;
    private const int Bobbin = 1;

    private readonly PlayerRun player = new();

    public StarUpTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ShipUpStarUI))!);
    }

    public void Dispose() => player.Dispose();

    private static UserItemControl Bag => UserItemControl.I;

    private static UserShipData Ship => PlayerShipControl.I.GetShipData(Kestrel)!;

    private static PlayerShip Row => PlayerShipDictionary.GetParam(KestrelRow)!;

    private static int HealthInHangar => new HangarShip(Ship.GetShipShowData()!).GetAttributes()[0].Value;

    private static int Read(Text? number) => int.Parse(number!.Content, NumberStyles.Number, CultureInfo.InvariantCulture);

    [Fact]
    public void AStarIsBoughtOnceForItsWholePrice()
    {
        Give(Row.UpStarConsume);
        Give(Row.UpStarConsume);
        Ship.Level = 9;
        var window = Open(STRItemType.PlayerShip, Row);
        var (gains, health) = (window.Get<PropertiesShowItem>("PropertiesShowItem0"), PlayerPropertiesManager.Instance.GetAll(force: true).HP);
        var (now, next) = (Read(gains.text3), Read(gains.text2));
        Assert.Equal(HealthInHangar, now);
        // The second press comes while the window is closing, and must not buy another star.
        window.Get<Button>("btnUpStar").OnSubmit();
        window.Get<Button>("btnUpStar").OnSubmit();
        Assert.Equal(2, Ship.Star);
        Assert.All(Row.UpStarConsume.Chunk(2), static pair => Assert.Equal(pair[1], Bag.GetItemNum(pair[0])));
        Assert.Equal((next, health + next - now), (HealthInHangar, PlayerPropertiesManager.Instance.GetAll(force: true).HP));

        player.Game.Press<AdvancedSuccessUI>("btnBGClose");
        player.Game.FrameUntil(static () => WindowHands.Find<ShipUpStarUI>() is { m_isDispose: false });
        player.Game.Press<ShipUpStarUI>("btnUpStar");
        player.Game.FrameUntil(static () => WindowHands.Find<LackingItemUI>() is not null);
        Assert.Equal(2, Ship.Star);
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData("", 3, "True True False")]
    [InlineData("R", 4, "True True True")]
    [InlineData("LL", 1, "False False False")]
    [InlineData("RRRRRRR", 1, "False False False")]
    [InlineData("LLL", 9, "True True True")]
    public void OnlyTheNextStarCanBeBought(string turns, int star, string parts)
    {
        Ship.Star = 3;
        for (var i = 1; i < 10; i++)
            Give(PlayerShipDictionary.GetParam(Kestrel + 100 * i)!.UpStarConsume);
        var window = Open(STRItemType.PlayerShip, Ship.GetPlayerShip()!);
        foreach (var turn in turns)
            window.Get<Button>(turn == 'L' ? "Btn_Left" : "Btn_Right").OnSubmit();
        var button = window.Get<KitButton>("btnUpStar");
        Assert.Equal(
            parts,
            $"{window.Get("OptionPart").ActiveSelf} {button.SceneObject.ActiveSelf} {button.SceneObject.ActiveSelf && button.Look == ButtonLook.Locked}");
        var nextHealth = PlayerShipDictionary.GetParam(Kestrel + 100 * (star + 1))!.HP + Ship.GetUpLevelInfo()!.addHP;
        Assert.Equal(
            EquipmentProperties.GetValue(EquipmentEnum.HP, nextHealth, digits: 1),
            window.Get<PropertiesShowItem>("PropertiesShowItem0").text2!.Content);
        if (turns.Length == 0)
            return;
        window.Get<Button>("btnUpStar").OnSubmit();
        Assert.Equal(3, Ship.Star);
    }

    [Fact]
    public void AWingmanStarUpShowsTheNextLevelCapAndMissingItems()
    {
        WingmanControl.I.AddWingman(Bobbin, ItemWayInfo.Default);
        var star = WingmanControl.I.GetWingmanStarPro(Bobbin)!;
        Bag.OnlyAddItem(star.Consume[0], 3);
        var window = Open(STRItemType.WingMan, WingmanDictionary.GetParam(Bobbin)!);
        var levels = window.Get<PropertiesShowItem>("PropertiesShowItem4");
        Assert.Equal(($"{star.LevelMax}", $"{WingmanControl.I.GetWingmanStarProNext(Bobbin)!.LevelMax}"), (levels.text3!.Content, levels.text2!.Content));
        Assert.Equal($"<color=#FF8A9C>3</color>/{star.Consume[1]}", window.Get<Text>("Upgrade1Text").Content);
        Assert.Equal(ButtonLook.Plain, window.Get<KitButton>("btnUpStar").Look);

        // Items that come while another window is open count as soon as this window is in front again.
        Give(star.Consume);
        window.OnWakeup();
        Assert.Equal(ButtonLook.Go, window.Get<KitButton>("btnUpStar").Look);
    }

    private static void Give(int[] price)
    {
        foreach (var pair in price.Chunk(2))
            Bag.OnlyAddItem(pair[0], pair[1]);
    }

    private ShipUpStarUI Open(STRItemType kind, object row)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShipUpStarUI, kind, row);
        player.Game.FrameUntil(static () => WindowHands.Find<ShipUpStarUI>() is not null);
        player.Game.Frame(20);
        return WindowHands.Find<ShipUpStarUI>()!;
    }
}
