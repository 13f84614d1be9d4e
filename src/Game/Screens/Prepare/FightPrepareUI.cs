namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lets the player choose ships and items before a battle.
/// Opened with the mode (<see cref="BattleMode"/>), and with the stage (int) if the mode itself doesn't know it.
/// </summary>
public sealed class FightPrepareUI : UIOrderBase
{
    private const int GuideId = 4;
    private const int TestShipId = 50102;

    private PreparedBattle battle = null!;
    private SupportItemSelection supportItemSelection = null!;
    private SetLevelInfo tip = null!;
    private bool isTipOpen;

    public FightPrepareUI() => Weight = 50;

    public override void OnWakeup()
    {
        RefreshShipSlots();
        supportItemSelection.RefreshItems();
        base.OnWakeup();
    }

    protected override void InitializeComponent()
    {
        var rules = BattleModes.GetRules(GetArg<BattleMode>(0));
        battle = new PreparedBattle(rules, GetArg<int>(1) is > 0 and var stage ? stage : rules.GetSelectedStageId());
        supportItemSelection = new SupportItemSelection(Get<ItemScrollViewUI>("UseScrollView"), Get<Text>("ItemNote"));
        tip = Get<SetLevelInfo>("TipPart");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("TipBtn").AddClick(ToggleTip);
        Get<Button>("fightBtn").AddClick(Fight);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("SwitchBtn").AddClick(OpenShipSelection);
        Get<Button>("btnExpand").AddClick(OpenShipSelection);
        Get<Button>("MainShipBtn").AddClick(OpenShipSelection);
        Get<Button>("LeftShipBtn").AddClick(() => SetLeadShipOrOpenSelection(GlobalConst.SetShip2));
        Get<Button>("RightShipBtn").AddClick(() => SetLeadShipOrOpenSelection(GlobalConst.SetShip3));
        // Begins a battle in test mode. Developers who need this button can show it here.
        Get("testBtn").SetActive(false);
        if (!GlobalData.IsReleaseVersion)
            Get<Button>("testBtn").AddClick(StartTestBattle);
        Listen(MyGlobalEventType.OnChooseShipConfirm, _ => RefreshShipSlots());
        Listen(MyGlobalEventType.UserData_Change, _ => supportItemSelection.RefreshItems());
        RefreshAll();
    }

    private void RefreshAll()
    {
        Get("TipBtn").SetActive(battle.EndlessLevel is not null);
        tip.CloseTip();
        ShowBattleDetails();
        RefreshShipSlots();
        Get("UseItemPart").SetActive(battle.Rules.AllowsSupportItems);
        if (battle.Rules.AllowsSupportItems)
            supportItemSelection.Show(HomeControl.I.GetSupportItemByType(0));
        Get<KitButton>("fightBtn").SetPrice(battle.Price.Num > 0 ? [battle.Price] : []);
        if (battle.Rules.HasPreparationGuide)
            GuideControl.I.TryOpen(GuideId);
    }

    private void ShowBattleDetails()
    {
        if (StageDictionary.GetParam(battle.StageId) is { } stage)
            Get<BattlePreview>("Target").Show(stage, battle.Rules.IsCampaign);
        new StarGoalsView(this).Show(battle.Rules.IsCampaign ? battle.StageId : 0);
        new PowerComparisonView(this).Show(battle.Mission?.Recpower ?? 0);
        var loot = battle.GetLoot();
        Get("DorpPart").SetActive(loot.Length > 0);
        var list = Get<RewardScrollViewUI>("DropScrollView");
        // Puts each reward into a row of its own.
        list.rowCount = Math.Max(1, loot.Length);
        list.InitScrollView(loot, showCount: false, 0);
    }

    private void RefreshShipSlots()
    {
        Get<ShipBtn>("MainShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1));
        Get<ShipBtn>("LeftShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip2));
        Get<ShipBtn>("RightShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip3));
    }

    private void ToggleTip()
    {
        isTipOpen = !isTipOpen;
        if (isTipOpen)
            tip.SetLevel(battle.StageId);
        else
            tip.CloseTip();
    }

    // Makes the ship at this place fly first. It changes places with the ship that has flown first until now.
    private void SetLeadShipOrOpenSelection(string place)
    {
        if (PlayerShipControl.I.GetShipShowData(place) is not { } ship)
        {
            OpenShipSelection();
            return;
        }

        PlayerShipControl.I.SetBattleShipId(GlobalConst.SetShip1, ship.id);
        RefreshShipSlots();
    }

    private void OpenShipSelection()
    {
        if (battle.EndlessLevel is { } level)
            UIModule.Show<SwitchShipUI>(false, level.shipIDLst);
        else
            UIModule.Show<SwitchShipUI>();
    }

    private void Fight()
    {
        // If the player lacks energy, the window stays open, so that the player can get some and come back to the same choices.
        if (!PlayerShipControl.I.IsCanFight() || !StageDictionary.Contain(battle.StageId) || !battle.TryPay())
            return;
        HomeControl.I.EnterBattle(battle.StageId, battle.Rules.AllowsSupportItems ? supportItemSelection.ChosenItemIds : [], battle.Rules.Mode);
        CloseSelf();
    }

    private void StartTestBattle()
    {
        if (PlayerShipControl.I.IsCanFight())
            HomeControl.I.EnterBattle(battle.StageId, supportItemSelection.ChosenItemIds, BattleMode.TestMode);
        StageDataManager.SetInitShip(TestShipId);
        CloseSelf();
    }
}
