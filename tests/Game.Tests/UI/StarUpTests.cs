/*
 * Checks the window in which a ship or a wingman gets its next star: the price, the gains it shows
 * and the state of its button. The constructor passes the mission that unlocks the window, as the
 * tests open it by the same SwitchHomeMenu message as the menu. Tests give the player items, open
 * the window, press its buttons, and compare the texts with the tables and with the player's data.
 * Ship and HealthInHangar are read anew on each use, so they show the state after a purchase.
 */
using System.Globalization;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class StarUpTests : IDisposable
{
    /// <summary>
    /// A star's row has the ship's id plus 100 for each star, so 50002 with one star is 50102.
    /// </summary>
    private const int KestrelShipId = 50002, KestrelStarRowId = 50102;
    private const int BobbinWingmanId = 1;

    private readonly PlayerRun player = new();

    public StarUpTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ShipUpStarUI))!);
    }

    public void Dispose() => player.Dispose();

    private static UserItemControl UserItemControl => UserItemControl.I;

    /// <summary>
    /// No test adds this ship, so the player must own it from the start.
    /// </summary>
    private static UserShipData Ship => PlayerShipControl.I.GetShipData(KestrelShipId)!;

    private static PlayerShip KestrelStarRow => PlayerShipDictionary.GetParam(KestrelStarRowId)!;

    private static int HealthInHangar => new HangarShip(Ship.GetShipShowData()!).GetAttributes()[0].Value;

    /// <summary>
    /// Accepts thousands separators, so "1,234" gives 1234 whatever the culture of the machine.
    /// </summary>
    private static int ParseNumber(Text? number) => int.Parse(number!.Content, NumberStyles.Number, CultureInfo.InvariantCulture);

    [Fact]
    public void AStarIsBoughtOnceForItsWholePrice()
    {
        // The price is given twice, so that a second purchase would not fail for lack of items and
        // would show in what is left.
        GiveItems(KestrelStarRow.UpStarConsume);
        GiveItems(KestrelStarRow.UpStarConsume);
        Ship.Level = 9;
        var window = OpenWindow(STRItemType.PlayerShip, KestrelStarRow);
        var (gains, health) = (window.Get<PropertiesShowItem>("PropertiesShowItem0"), PlayerPropertiesManager.Instance.GetAll(force: true).HP);
        // The third text holds the present value, the second the value after the upgrade.
        var (now, next) = (ParseNumber(gains.text3), ParseNumber(gains.text2));
        Assert.Equal(HealthInHangar, now);
        // The second press comes while the window is closing, and must not buy another star.
        window.Get<Button>("btnUpStar").OnSubmit();
        window.Get<Button>("btnUpStar").OnSubmit();
        Assert.Equal(2, Ship.Star);
        Assert.All(KestrelStarRow.UpStarConsume.Chunk(2), static pair => Assert.Equal(pair[1], UserItemControl.GetItemNum(pair[0])));
        // The hangar must now show the promised value, and the player's total health must have
        // risen by the same difference.
        Assert.Equal((next, health + next - now), (HealthInHangar, PlayerPropertiesManager.Instance.GetAll(force: true).HP));

        player.Game.Press<AdvancedSuccessUI>("btnBGClose");
        // The old window may still be found while it is being disposed of, so the wait is for one
        // that is not.
        player.Game.RunUntil(static () => WindowActions.FindWindow<ShipUpStarUI>() is { m_isDispose: false });
        player.Game.Press<ShipUpStarUI>("btnUpStar");
        // What is left is one price of the first star, which does not pay for the next, so the
        // window of lacking items opens and the star stays at 2.
        player.Game.RunUntil(static () => WindowActions.FindWindow<LackingItemUI>() is not null);
        Assert.Equal(2, Ship.Star);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The turns start at star 3 and go round the stars 1 to 9: seven to the right lead from 9 on
    /// to 1, three to the left from 1 back to 9. Stars below the ship's own have no button, those
    /// above it a locked one.
    /// </summary>
    [Theory]
    [InlineData("", 3, "True True False")]
    [InlineData("R", 4, "True True True")]
    [InlineData("LL", 1, "False False False")]
    [InlineData("RRRRRRR", 1, "False False False")]
    [InlineData("LLL", 9, "True True True")]
    public void OnlyTheNextStarCanBeBought(string turns, int star, string parts)
    {
        Ship.Star = 3;
        // All nine prices are given, so a button cannot be locked for lack of items.
        for (var i = 1; i < 10; i++)
            GiveItems(PlayerShipDictionary.GetParam(KestrelShipId + 100 * i)!.UpStarConsume);
        var window = OpenWindow(STRItemType.PlayerShip, Ship.GetPlayerShip()!);
        foreach (var turn in turns)
            window.Get<Button>(turn == 'L' ? "Btn_Left" : "Btn_Right").OnSubmit();
        var button = window.Get<KitButton>("btnUpStar");
        Assert.Equal(
            parts,
            $"{window.Get("OptionPart").ActiveSelf} {button.SceneObject.ActiveSelf} {button.SceneObject.ActiveSelf && button.Look == ButtonLook.Locked}");
        // The window shows the health of the star after the one in view. For star 9 this is row
        // 50002 + 100 * 10 = 51002.
        var nextHealth = PlayerShipDictionary.GetParam(KestrelShipId + 100 * (star + 1))!.HP + Ship.GetUpLevelInfo()!.addHP;
        Assert.Equal(
            EquipmentProperties.GetValue(EquipmentEnum.HP, nextHealth, digits: 1),
            window.Get<PropertiesShowItem>("PropertiesShowItem0").text2!.Content);
        // Without turns the button would rightly buy the star, so the press below is left to the
        // cases in which it must do nothing.
        if (turns.Length == 0)
            return;
        window.Get<Button>("btnUpStar").OnSubmit();
        Assert.Equal(3, Ship.Star);
    }

    [Fact]
    public void AWingmanStarUpShowsTheNextLevelCapAndMissingItems()
    {
        WingmanControl.I.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        var star = WingmanControl.I.GetWingmanStarPro(BobbinWingmanId)!;
        UserItemControl.OnlyAddItem(star.Consume[0], 3);
        var window = OpenWindow(STRItemType.WingMan, WingmanDictionary.GetParam(BobbinWingmanId)!);
        var levels = window.Get<PropertiesShowItem>("PropertiesShowItem4");
        var nextStar = WingmanControl.I.GetWingmanStarProNext(BobbinWingmanId)!;
        Assert.Equal(($"{star.LevelMax}", $"{nextStar.LevelMax}"), (levels.text3!.Content, levels.text2!.Content));
        // The price is a flat list, so Consume[1] is the amount needed of item Consume[0]. The 3
        // owned are coloured because they are too few.
        Assert.Equal($"<color=#FF8A9C>3</color>/{star.Consume[1]}", window.Get<Text>("Upgrade1Text").Content);
        Assert.Equal(ButtonLook.Plain, window.Get<KitButton>("btnUpStar").Look);

        // Items that come while another window is open count as soon as this window is in front again.
        GiveItems(star.Consume);
        window.OnWakeup();
        Assert.Equal(ButtonLook.Go, window.Get<KitButton>("btnUpStar").Look);
    }

    /// <summary>
    /// Takes a flat list of ids and amounts: [7, 5, 8, 2] adds 5 of item 7 and 2 of item 8. The
    /// length must be even, or the last pair has no amount.
    /// </summary>
    private static void GiveItems(int[] price)
    {
        foreach (var pair in price.Chunk(2))
            UserItemControl.OnlyAddItem(pair[0], pair[1]);
    }

    /// <summary>
    /// The message returns no window, so this waits until one is found, and looks it up again after
    /// the extra frames.
    /// </summary>
    private ShipUpStarUI OpenWindow(STRItemType kind, object row)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShipUpStarUI, kind, row);
        player.Game.RunUntil(static () => WindowActions.FindWindow<ShipUpStarUI>() is not null);
        player.Game.RunFrames(20);
        return WindowActions.FindWindow<ShipUpStarUI>()!;
    }
}
