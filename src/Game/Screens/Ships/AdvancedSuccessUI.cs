/*
 * Presents the result of a star rise and sends the player on when it closes. Refresh hides the
 * content and picks the wingman or the ship path by the kind argument; each path ends in Show,
 * which fills the common parts, sizes the background and reveals the content. A path also sets
 * wingman or ship, and CloseSelf reads these fields to choose the next screen. If a table row is
 * missing, the path returns before that, so the content stays hidden and closing leads nowhere.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window that shows what a new star has brought to a ship or wingman.
/// Its arguments are the kind (STRItemType) and the row. For a ship, this is the row of the star before.
/// </summary>
public sealed class AdvancedSuccessUI : UIOrderBase
{
    /// <summary>
    /// The distance between the row ids of one ship at neighbouring stars: a row with id 10203 is
    /// followed by 10303.
    /// </summary>
    private const int IdsPerStar = 100;
    private const float BaseHeight = 20;
    private const float HeightAroundAttributes = 90;

    private PlayerShip? ship;
    private Wingman? wingman;
    /// <summary>
    /// Sums up the heights of the skill lines and the space between the blocks. LayoutBackground
    /// reads it, so the lines have to be filled first.
    /// </summary>
    private float extraHeight;
    private bool isClosing;

    public AdvancedSuccessUI() => (Weight, UINode) = (120, EUINode.UIPopup);

    public override void Refresh()
    {
        var kind = GetArg<STRItemType>(0);
        Get("Skill_CurWm").SetActive(kind != STRItemType.PlayerShip);
        Get("PropertiesInfoPart").SetActive(false);
        if (kind == STRItemType.WingMan && GetArg<Wingman>(1) is { } risenWingman)
            ShowWingmanAdvance(risenWingman);
        else if (kind == STRItemType.PlayerShip && GetArg<PlayerShip>(1) is { } before)
            ShowShipAdvance(before);
    }

    /// <summary>Closes the window, and leads the player to the next star, or to the hangar after the last one.</summary>
    public override void CloseSelf()
    {
        // The window that OpenNextScreen opens closes this one a second time.
        if (isClosing)
            return;
        // Has to come before OpenNextScreen, or a second call that arrives during it would get
        // past the check above.
        isClosing = true;
        // The star of a wingman comes from WingmanControl, while ship is already the row after the
        // rise and carries the new star itself.
        if (wingman is not null)
            OpenNextScreen(WingmanControl.I.GetWingmanStar(wingman.id) == wingman.StarMax, STRItemType.WingMan, wingman, [UIEnum.WingmanCustomUI, 1]);
        else if (ship is not null)
            OpenNextScreen(ship.Star == UserShipData.MaxStars, STRItemType.PlayerShip, ship, [UIEnum.ShipCustomUI, ship.ShipID]);
        base.CloseSelf();
    }

    /// <summary>Closes the window without leading the player anywhere.</summary>
    public override void CloseByForce()
    {
        // With this set, a later CloseSelf returns at once and can't open the next screen.
        isClosing = true;
        base.CloseSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(CloseSelf);
    }

    private static void OpenNextScreen(bool isLastStar, STRItemType kind, object row, object?[] hangar)
    {
        if (isLastStar)
            EasyFunction.TryCloseView<ShipUpStarUI>();
        // For a ship, the row is the one just reached, so the next rise starts from there.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, isLastStar ? hangar : [UIEnum.ShipUpStarUI, kind, row]);
    }

    private void ShowShipAdvance(PlayerShip before)
    {
        // The look is found by ShipID and the values by the id of the star row; the window needs
        // both.
        if (ShipShowDataDictionary.GetParam(before.ShipID) is not { } look || PlayerShipDictionary.GetParam(before.id + IdsPerStar) is not { } after)
            return;
        ship = after;
        Get<LargeDrawing>("ShipImage").Show(look, after.Star);
        // Compares from the star before the rise, so that Next is what the ship has now and Now is
        // what it had.
        ShowAttributeGains(StarUpgradePreview.OfShip(before.ShipID, before.Star));
        Get("PropertiesShowItem4").SetActive(false);
        Show(look.name, look.Rare, after.Star, attributeHeight: 120, spaceBetween: 0);
    }

    private void ShowWingmanAdvance(Wingman row)
    {
        if (WingmanControl.I.GetWingmanStarPro(row.id) is not { } now)
            return;
        wingman = row;
        Get<LargeDrawing>("ShipImage").Show(row, now.Star);
        var attack = LangText.GetFormat("liaojigongjili", $"<color=#ffa23e>{now.WingmanATK}</color>");
        extraHeight += Get<SkillItem>("buff1").SetSkillWithoutBestFit(null, null, attack);
        // The window only shows the skill if the new star has changed it.
        var skill = now.Buff2ID == WingmanControl.I.GetWingmanStarProLast(row.id)?.Buff2ID ? null : EquipmentBuffDictionary.GetParam(now.Buff2ID);
        // The skill is null if Buff2ID stayed the same or has no table row. If there is no earlier
        // star row, the comparison is with null and counts as a change.
        Get("buff2").SetActive(skill is not null);
        if (skill is not null)
            extraHeight += Get<SkillItem>("buff2").SetSkillWithoutBestFit(skill);
        // The row is already that of the new star, so the comparison starts one lower: for star 3,
        // it runs from 2 to 3.
        ShowAttributeGains(StarUpgradePreview.OfWingman(row.id, now.Star - 1));
        var levels = Get<PropertiesShowItem>("PropertiesShowItem4");
        levels.Transform.Parent!.SceneObject.SetActive(true);
        levels.text.Content = $"{LangText.GetText("dengjishangxian")} {now.LevelMax}";
        Show(row.Name, row.Rare, now.Star, attributeHeight: 185, spaceBetween: 30);
    }

    private void ShowAttributeGains(StarUpgradePreview? preview)
    {
        // Health comes first in the comparisons and attack second, but the window shows attack on
        // top. Without a preview, or with fewer than two comparisons, the lines stay as they are.
        if (preview is not { AttributeComparisons: [var health, var attack, ..] })
            return;
        Get<PropertiesShowItem>("PropertiesShowItem0").SetAttribute(EquipmentEnum.Atk, attack.Next, attack.Next - attack.Now);
        Get<PropertiesShowItem>("PropertiesShowItem1").SetAttribute(EquipmentEnum.HP, health.Next, health.Next - health.Now);
    }

    private void Show(string name, int rare, int star, float attributeHeight, float spaceBetween)
    {
        Get<LocalisedText>("ShipNameText").Key = name;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(rare));
        Get<StarItem>("Stars").SetStar(star);
        // Must be set before LayoutBackground, which reads this height back.
        Get("BaseProp").RectTransform.Height = attributeHeight;
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        LayoutBackground(spaceBetween);
        Get("PropertiesInfoPart").SetActive(true);
    }

    private void LayoutBackground(float spaceBetween)
    {
        extraHeight += spaceBetween;
        // All pieces get the same height. A ship without extra height gets 20 + 0 + 120 + 90 =
        // 230; a wingman with skill lines of 40 and 60 gets 20 + (40 + 60 + 30) + 185 + 90 = 425.
        foreach (var piece in Get("BG").GetChildrenTransform())
            ((RectTransform)piece).Height = BaseHeight + extraHeight + Get("BaseProp").RectTransform.Height + HeightAroundAttributes;
        Get<ClipPlayer>("BG").Play();
    }
}
