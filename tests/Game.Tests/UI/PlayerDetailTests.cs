/*
 * The player detail window is checked from two sides: opened by the avatar at home, and opened
 * directly for one ship at a given star. Expected texts are worked out from the game's tables and
 * formatters, so they follow changes in the balance. Ship rows are addressed by ship id plus 100
 * times the star, as in 50002 + 400 = 50402 for star 4. Both tests wait for the window and then
 * run 20 frames, so that its lists are filled before they are read.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class PlayerDetailTests : IDisposable
{
    private const int KestrelShipId = 50002, LamplighterShipId = 50001;
    private const int BobbinWingmanId = 1;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheAvatarAtHomeOpensThePlayersAttributesAndSkills()
    {
        // A wingman in the first place gives the player the wingman attack and the skill that are
        // expected below.
        WingmanControl.I.AddWingman(BobbinWingmanId, ItemWayInfo.Default);
        WingmanControl.I.SetCurrentUseWingman(0, BobbinWingmanId);
        player.Game.Press<UserStateUI>("PlayerAvatar");
        player.Game.RunUntil(static () => WindowActions.FindWindow<PlayerDetalUI>() is not null);
        player.Game.RunFrames(20);
        var part = WindowActions.FindWindow<PlayerDetalUI>()!.Get<AllPropPart>("AllPropPart");
        // Forces a new calculation, so that the wingman just added counts. It must come before
        // TotalPower is read.
        var all = PlayerPropertiesManager.Instance.GetAll(force: true);
        Assert.Equal(
            (PowerFormatter.Format(PlayerPropertiesManager.Instance.TotalPower), EquipmentProperties.GetValue(EquipmentEnum.HP, all.HP, digits: 1)),
            (part.zhanliTxt.Content, part.HP.text2!.Content));
        // The list must hold exactly these two lines in this order, so a further attribute would
        // fail the test.
        Assert.Equal(
            [
                EquipmentProperties.ToString(EquipmentEnum.CritPer, all.CritPer, plus: true),
                EquipmentProperties.ToString(EquipmentEnum.WingmanAttackPlus, all.WingmanAttackPlus, plus: true)
            ],
            part.EffectContent.SceneObject.GetComponentsInChildren<PropertiesShowItem>().Select(static line => line.text.Content));
        var skill = EquipmentBuffDictionary.GetParam(WingmanControl.I.GetWingmanStarPro(BobbinWingmanId)!.Buff2ID)!;
        // Single also makes sure that no second skill is listed.
        Assert.EndsWith(LangText.GetText(skill.des), Assert.Single(part.SkillContent.SceneObject.GetComponentsInChildren<PropertiesShowItem>()).text.Content);

        // One wingman is owned, so one mark is filled, out of as many places as there are wingmen
        // in the table.
        Assert.Equal((1, WingmanDictionary.GetParamList().Count), (GetSpriteRow("WingmanSteps").FilledEnd, GetSpriteRow("WingmanSteps").PlaceCount));

        player.Game.Press<PlayerDetalUI>("ShipTog");
        player.Game.Press<PlayerDetalUI>("CloseButton");
        player.Game.RunUntil(static () => WindowActions.FindWindow<PlayerDetalUI>() is null);
        Assert.Empty(player.Game.Errors);

        static SpriteRow GetSpriteRow(string outlet) => WindowActions.FindWindow<PlayerDetalUI>()!.Get<KitMarkRow>(outlet).ReachedMarks;
    }

    /// <summary>
    /// Steps lead from star 1 to star 10, so a ship at star 4 has reached 3 of them, one at star 10
    /// all 9, and one at star 1 none.
    /// </summary>
    [Theory]
    [InlineData(KestrelShipId, 4, 3)]
    [InlineData(KestrelShipId, 10, 9)]
    [InlineData(LamplighterShipId, 1, 0)]
    public void ReachedStarsAreHighlighted(int ship, int star, int reached)
    {
        // An owned ship has its star set to match the row that is shown; a ship not owned has no
        // data to change.
        if (PlayerShipControl.I.GetShipData(ship) is { } owned)
            owned.Star = star;
        FerroxEntry.GetModule<UIModule>().Show<PlayerDetalUI>(STRItemType.PlayerShip, ship + 100 * star, 1);
        player.Game.RunUntil(static () => WindowActions.FindWindow<PlayerDetalUI>() is not null);
        player.Game.RunFrames(20);
        var part = WindowActions.FindWindow<PlayerDetalUI>()!.Get<ShipPropPart>("ShipPropPart");
        var steps = part.StepContent.SceneObject.GetComponentsInChildren<StepShowItem>();
        // Reached steps keep the colour of the template, which serves here to tell them from the
        // others.
        var usual = part.stepShowItem.GetComponent<StepShowItem>()!.info.Color;
        Assert.Equal((9, reached), (steps.Count, steps.Count(step => step.info.Color == usual)));
        // Range(2, 9) gives the stars 2 to 10. Each step shows the health gained over the star
        // before, so the first is star 2 minus star 1.
        Assert.Equal(
            Enumerable.Range(2, 9).Select(number => $"+{Utils_String.FormatWithSeparators(GetHealthAtStar(number) - GetHealthAtStar(number - 1))}"),
            steps.Select(static step => step.HealthText!.Content));
        var row = PlayerShipDictionary.GetParam(ship + 100 * star)!;
        // A ship that is not owned is shown with the values of a new one, so stand-alone data is
        // made for the level bonus.
        var level = (PlayerShipControl.I.GetShipData(ship) ?? new UserShipData(ship, 1, 1)).GetUpLevelInfo()!;
        Assert.Equal(EquipmentProperties.GetValue(EquipmentEnum.HP, row.HP + level.addHP, digits: 1), part.Props[1].text2!.Content);
        // The list has scrolled past some of the steps that the player has reached, but never past all steps.
        var (least, most) = reached > 0 ? (1, part.StepContent.Height - 1) : (0, 0);
        Assert.InRange(part.StepContent.AnchoredPosition.Y, least, most);

        int GetHealthAtStar(int number) => PlayerShipDictionary.GetParam(ship + 100 * number)!.HP;
    }
}
