namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window with all attributes of the player on one tab, and those of a ship or wingman on the other. Its arguments are the kind (STRItemType), the
/// id of the ship's row or of the wingman, and 0 to begin with the player.
/// </summary>
public sealed class PlayerDetalUI : UIOrderBase
{
    private const float MaxSourcesHeight = 420;

    public PlayerDetalUI() => Weight = 120;

    private STRItemType Kind => GetArg<STRItemType>(0);

    public override void Refresh()
    {
        var isShip = Kind == STRItemType.PlayerShip;
        Get<LocalisedText>("Text1").Key = isShip ? "shipProp" : "WingmanProp";
        Get<LocalisedText>("Text3").Key = isShip ? "shipAttr" : "WingmanAttr";
        Get<Toggle>(GetArg<int>(2) != 0 ? "ShipTog" : "AllTog").IsOn = true;
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("CloseButton").AddClick(CloseSelf);
        Get<Toggle>("AllTog").Changed.Add(SetPlayerTabVisible);
        Get<Toggle>("ShipTog").Changed.Add(SetUnitTabVisible);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void SetPlayerTabVisible(bool isOn)
    {
        Get("AllPart").SetActive(isOn);
        if (!isOn)
            return;
        var attributes = Get<AllPropPart>("AllPropPart");
        attributes.Refresh();
        UpdatePowerSources(attributes.skillTrans);
        // Only players with an account have a name.
        if (!LoginControl.IsOffLine() && UserDataManager.Instance.HasChosenName)
            Get<Text>("UserName").Content = UserDataManager.Instance.UserNickName;
        if (PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar()) is { } avatar)
            AvatarPortrait.Show(Get<LargeDrawing>("Portrait"), avatar);
        if (MilitaryControl.I.GetCurrentMilitary() is not { } rank)
            return;
        Get<MilitaryBadge>("img_military").Show(rank);
        Get<LocalisedText>("MilitaryName").Key = rank.Des;
    }

    // While there are no skills, their place shows what else makes the player stronger.
    private void UpdatePowerSources(RectTransform skills)
    {
        var sources = Get("Sources");
        sources.SetActive(!skills.SceneObject.ActiveSelf);
        sources.RectTransform.Height = Math.Min(skills.Height, MaxSourcesHeight);
        var worn = EquipmentControl.I.CurrentEquipment;
        var wingmen = WingmanDictionary.GetParamList();
        var crew = PilotShowConfigDictionary.GetParamList();
        Get<KitMarkRow>("EquipmentSteps").Show(worn.Count(static piece => piece is not null), worn.Count);
        Get<KitMarkRow>("WingmanSteps").Show(wingmen.Count(static row => WingmanControl.I.CheckOwnWingman(row.id)), wingmen.Count);
        Get<KitMarkRow>("CrewSteps").Show(crew.Count(static row => PilotControl.I.CheckOwnPilot(row.id)), crew.Count);
        if (MilitaryControl.I.GetCurrentMilitary() is { } rank)
            Get<KitMarkRow>("RankSteps").Show(rank.starNum, rank.starLimit);
    }

    private void SetUnitTabVisible(bool isOn)
    {
        Get("ShipPart").SetActive(isOn);
        if (isOn)
            Get<ShipPropPart>("ShipPropPart").Refresh(Kind, GetArg<int>(1));
    }
}
