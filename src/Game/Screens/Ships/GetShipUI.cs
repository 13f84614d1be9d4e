/*
 * Presents a new ship or wingman and, on closing, puts it to use. Refresh switches on the
 * attribute part for the kind and passes the row to one of the two Show overloads, which share
 * ShowName for the title, the name and the class badge. OnCloseClick then either fills the empty
 * wingman slot or leads an open hangar to the new ship and runs the caller's action.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window that presents a new ship or wingman.
/// Its arguments are the kind (STRItemType), the row, and for a ship an action that runs when the player is back in the hangar.
/// </summary>
public sealed class GetShipUI : UIOrderBase
{
    /// <summary>
    /// Also serves as the first star, both for the picture of a ship and in the row ids of a
    /// wingman.
    /// </summary>
    private const int FirstLevel = 1;
    private const int IdsPerWingman = 10000;

    public GetShipUI() => (Weight, UINode) = (150, EUINode.UITip);

    private STRItemType Kind => GetArg<STRItemType>(0);

    public override void Refresh()
    {
        Get("PropertiesInfoPartS").SetActive(Kind == STRItemType.PlayerShip);
        Get("PropertiesInfoPartW").SetActive(Kind == STRItemType.WingMan);
        if (Kind == STRItemType.PlayerShip && GetArg<PlayerShip>(1) is { } ship && ShipShowDataDictionary.GetParam(ship.ShipID) is { } look)
            Show(ship, look);
        else if (Kind == STRItemType.WingMan && GetArg<Wingman>(1) is { } wingman)
            Show(wingman);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(OnCloseClick);
    }

    private void Show(PlayerShip ship, ShipShowData look)
    {
        ShowName("huodezhanji", look.name, look.Rare);
        Get<LargeDrawing>("ShipImage").Show(look, FirstLevel);
        // Without a row for the skill, the line keeps what it had.
        if (EquipmentBuffDictionary.GetParam(ship.skillId) is { } skill)
            Get<SkillItem>("Buff").SetSkill(skill);
    }

    private void Show(Wingman wingman)
    {
        ShowName("huodeliaoji", wingman.Name, wingman.Rare);
        Get<LargeDrawing>("ShipImage").Show(wingman, WingmanControl.I.GetWingmanStar(wingman.id));
        // The level table and the star table share this id: wingman 7 has its first row at 7 *
        // 10000 + 1 = 70001 in both.
        var first = wingman.id * IdsPerWingman + FirstLevel;
        // The values below are sums from both rows, so if one is missing, only the name and the
        // picture are shown.
        if (WingmanPropertiesDictionary.GetParam(first) is not { } level || WingmanStarProDictionary.GetParam(first) is not { } star)
            return;
        // A level row with 500 HP and a star row that adds 50 show 550.
        Get<PropertiesShowItem>("PropertiesShowItem0").SetAttribute(EquipmentEnum.HP, level.HP + star.AddHP);
        Get<PropertiesShowItem>("PropertiesShowItem1").SetAttribute(EquipmentEnum.Atk, level.ATK + star.AddATK);
        Get<SkillItem>("buff1").SetSkill(null, null, LangText.GetFormat("liaojigongjili", star.WingmanATK));
        Get<SkillItem>("buff2").SetSkill(null, null, EquipmentBuffDictionary.GetParam(star.Buff2ID)?.des ?? "");
    }

    private void ShowName(string title, string name, int rare)
    {
        Get<LocalisedView>("title").Key = title;
        Get<LocalisedText>("ShipNameText").Key = name;
        var rareName = StrConst.GetShipRare(rare);
        Get<Image>("RareImg").SetSpriteAuto(rareName);
        SetRareShine(rareName);
    }

    /// <summary>Limits the light that runs over the badge of the class to the shape of this badge.</summary>
    private void SetRareShine(string rareName)
    {
        var shine = Get<Image>("RareImg_SG");
        TextureLoader.Instance.AsyncLoadTexture($"UI_ShipRare_SG/{rareName}_SG.png", loaded =>
        {
            // The texture arrives later, when the window may already be gone, so the image is
            // checked before its material is touched.
            if (shine.IsAlive() && loaded.LoadSprite(Vector2.Zero) is { } badge)
                shine.OwnMaterial.ShaderValues.SetTexture("_make", badge.Texture);
        });
    }

    // The first wingman is chosen at once, because the player expects it in the next battle.
    private static void EquipWingmanIfNone(int wingmanId)
    {
        // Slot 0 holds the id of the wingman in use, or 0 if there is none. A wingman already
        // chosen is kept.
        if (WingmanControl.I.GetCurrentUseWingman(0) == 0)
            WingmanControl.I.SetCurrentUseWingman(0, wingmanId);
    }

    private void OnCloseClick()
    {
        // Reads the arguments before CloseSelf, so that nothing after it depends on those of a
        // closed window.
        var ship = GetArg<PlayerShip>();
        var after = GetArg<Action>(2);
        if (Kind == STRItemType.WingMan && GetArg<Wingman>(1) is { } wingman)
            EquipWingmanIfNone(wingman.id);
        CloseSelf();
        // Closing ends here for a wingman, and for a ship if the hangar isn't open; the action
        // doesn't run then.
        if (ship is null || !EasyFunction.IsOpenView<ShipCustomUI>())
            return;
        // Sent before the action, so that the hangar has been told to turn to the ship when the
        // action starts.
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShipCustomUI, ship.ShipID);
        after?.Invoke();
    }
}
