namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel of the home screen with the player's picture, the counters for energy, gold and the like, and the buttons at the sides.</summary>
public sealed class UserStateUI : UIOrderBase
{
    private const int SortingOrderAbovePages = 999;

    private static readonly RedDotType[] HomeRedDots =
    [
        RedDotType.Achievement_Finish, RedDotType.Quest_Finish, RedDotType.GameHistory, RedDotType.PassCheckRwd, RedDotType.PassCheckMission,
        RedDotType.Shop_Special, RedDotType.Model1_PassReward, RedDotType.MilitaryUp, RedDotType.PassFund, RedDotType.ActivityLevel, RedDotType.Mail,
        RedDotType.Login_Reward, RedDotType.PilotLv, RedDotType.PilotStar, RedDotType.PilotUnlock, RedDotType.PilotReward,
        RedDotType.SurPvpWin, RedDotType.PieceStore, RedDotType.PilotStore, RedDotType.SevenDaySign, RedDotType.OnlineReward, RedDotType.Event,
    ];

    private KitCounter energyCounter = null!;
    private KitCounter goldCounter = null!;
    private KitCounter diamondCounter = null!;
    private KitCounter fuelCounter = null!;
    private KitCounter renownCounter = null!;
    private Text energyTimeText = null!;
    private SceneObject buttonPanel = null!;
    private SceneObject starLevelButton = null!;
    private List<HomeEntry> homeEntries = [];
    private List<CommenEnterItem> entryGroups = [];
    private bool isPanelHidden;
    private bool hasButtons = true;

    public UserStateUI()
    {
        Weight = -1;
        EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);
    }

    /// <summary>The position of the renown counter's icon, in the world. New renown flies there.</summary>
    public Vector3 targetPos_RYB => renownCounter.Icon.Transform.Position;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public override void Refresh()
    {
        energyCounter.Limit = UserIdentityManager.GetData(IdentityValueKind.EnergyMax);
        energyCounter.CountTo(EnergyControl.GetEnergy());
        goldCounter.CountTo(UserItemControl.GetItemNum(Currency.Gold));
        diamondCounter.CountTo(UserItemControl.GetItemNum(Currency.Diamonds));
        fuelCounter.Limit = UserIdentityManager.GetData(IdentityValueKind.FuelMax);
        fuelCounter.CountTo(ExploreDataFacade.Fuel);
        renownCounter.CountTo(ExploreDataFacade.Honour);
        UpdateEnergyTimeVisibility();
        GameHistoryControl.I.CheckFinish();
        RefreshEntries();
    }

    /// <summary>Shows or hides the buttons at the sides.</summary>
    public void SwitchBtnList(bool show)
    {
        hasButtons = show;
        buttonPanel.SetActive(hasButtons && !isPanelHidden);
        if (!show)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.HideHomeUIPanal);
            return;
        }

        RedDotCtr.I.NotifyAll(HomeRedDots);
        RefreshEntries();
    }

    /// <summary>Chooses the counters to show: 0 for energy, gold and diamonds, 2 for diamonds alone, 3 for the fuel and renown of voyages.</summary>
    public void SetUIShows(int mode)
    {
        energyCounter.SceneObject.SetActive(mode == 0);
        goldCounter.SceneObject.SetActive(mode == 0);
        diamondCounter.SceneObject.SetActive(mode != 3);
        fuelCounter.SceneObject.SetActive(mode == 3);
        renownCounter.SceneObject.SetActive(mode == 3);
        UpdateEnergyTimeVisibility();
    }

    /// <summary>
    /// Shows or hides the whole panel.
    /// While it is hidden, its counters are still updated, and <see cref="SwitchBtnList"/> doesn't show its buttons.
    /// </summary>
    public void SetActive(bool active)
    {
        isPanelHidden = !active;
        Get("TopPanel").SetActive(active);
        buttonPanel.SetActive(hasButtons && active);
    }

    public void RefreshAvatar()
    {
        var avatar = PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar()) ?? PlayerAvatarDictionary.GetParamList().FirstOrDefault();
        Get<KitFace>("PlayerAvatar").Show(avatar?.avatarSprite ?? "", drawing: "");
    }

    /// <summary>Shows a button for each event and for each group of condition packs.</summary>
    public void ShowLTPackItem()
    {
        if (!isInstance)
            return;
        Get<ActiveBaseItem>("ActiveBaseItem").InitItem();
        Cells<LTPackItem>("packContent").Show(ConPackControl.I.GetAllLTCGroups(), static (cell, group) => cell.SetData(group));
        entryGroups.ForEach(static group => group.RefreshCount());
    }

    public override void CloseByWeight(int weight) { }

    protected override void InitializeComponent()
    {
        energyCounter = BindCounter("Huobi_energy", Currency.Energy, UserItemControl.GetItemNum(Currency.Energy), UIEnum.EnergyObtainUI);
        goldCounter = BindCounter("Huobi_gold", Currency.Gold, UserItemControl.GetItemNum(Currency.Gold), UIEnum.ShopUI);
        diamondCounter = BindCounter("Huobi_diamond", Currency.Diamonds, UserItemControl.GetItemNum(Currency.Diamonds), UIEnum.DiamondShopUI);
        fuelCounter = BindCounter("Huobi_eFuel", Currency.Fuel, ExploreDataFacade.Fuel, UIEnum.FuelObtain);
        renownCounter = BindCounter("Huobi_eHonor", Currency.Renown, ExploreDataFacade.Honour, source: null);
        energyTimeText = Get<Text>("LeftTimeText");
        buttonPanel = Get("BottomPanel");
        starLevelButton = Get("Btn_StarCollect");
        homeEntries = buttonPanel.GetComponentsInChildren<HomeEntry>(includeInactive: true);
        entryGroups = buttonPanel.GetComponentsInChildren<CommenEnterItem>(includeInactive: true);
        Get<Button>("btn_set").AddClick(static () => UIModule.Show<SetUI>());
        Get<Button>("btn_mail").AddClick(static () => UIModule.Show<MailMainUI>());
        Get<Button>("PlayerAvatar").AddClick(
            static () => UIModule.Show<PlayerDetalUI>(STRItemType.PlayerShip, PlayerShipControl.I.GetBattleShipRowIds()[0], 0));
        starLevelButton.GetComponent<Button>()!.AddClick(static () => UIModule.Show<StarCollectUI>());
        Listen(MyGlobalEventType.UserData_Change, _ => Refresh());
        Listen(MyGlobalEventType.ActiveEnterItemHide, _ => RefreshEntries());
        CallEveryFrame(UpdateEnergyTimeText);
        RefreshAvatar();
    }

    protected override void OpenLater() => gameObject.GetComponent<Canvas>()!.SortingOrder = SortingOrderAbovePages;

    /// <param name="source">The screen where the player gets more of the item; a plus beside the counter opens it. Null for a counter without a plus.</param>
    private KitCounter BindCounter(string name, int item, int count, UIEnum? source)
    {
        var counter = Get<KitCounter>(name);
        counter.ItemId = item;
        counter.Show(STRItemDictionary.GetParam(item)?.Sprite ?? "", count);
        counter.SetSourceButtonVisible(source is not null);
        counter.SourceButton.AddClick(() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, source));
        return counter;
    }

    private void UpdateEnergyTimeVisibility()
        => energyTimeText.SceneObject.SetActive(energyCounter.SceneObject.ActiveSelf && EnergyControl.GetEnergy() < energyCounter.Limit);

    private void RefreshEntries()
    {
        homeEntries.ForEach(static entry => entry.Refresh());
        // This button leads to the levels that the player reaches with stars. It is hidden until the player has reached the first of these levels.
        starLevelButton.SetActive(StarCollectControl.I.GetCurrentStarLevel() > 0);
        ShowLTPackItem();
    }

    private void UpdateEnergyTimeText()
    {
        if (energyTimeText.IsRunning)
            energyTimeText.Content = HomeControl.GetEnergyLeftTimeStr();
    }
}
