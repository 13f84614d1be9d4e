namespace Proj_pavik.UI.MainMenu;

/// <summary>Readies ships and items for a battle. Opened with the mode (<see cref="ReportGameMode"/>), and for the endless lane also with the level (int).</summary>
public sealed class FightPrepareUI : UIOrderBase
{
    private const int Guide = 4;
    private const int TestShip = 50102;

    private ReportGameMode mode;
    private int endlessLevel = -1;
    private PreparedBattle battle = null!;
    private ItemChoice items = null!;
    private SetLevelInfo tip = null!;
    private bool isTipOpen;

    public FightPrepareUI()
    {
        Weight = 50;
        InitUIShowState(UIShowState.HideAll, UIShowState.HideAll);
    }

    private static DailyDataControl Today => DailyDataControl.I;

    public override void OnWakeup()
    {
        RefreshShipSlots();
        base.OnWakeup();
    }

    protected override void InitializeComponent()
    {
        mode = GetArg<ReportGameMode>(0);
        if (mode == ReportGameMode.Interminable)
            endlessLevel = GetArg<int>(1);
        battle = PreparedBattle.Find(mode, endlessLevel);
        items = new ItemChoice(Get<ItemScrollViewUI>("UseScrollView"), Get<Text>("ItemNote"));
        tip = Get<SetLevelInfo>("TipPart");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("TipBtn").AddClick(SwitchTip);
        Get<Button>("fightBtn").AddClick(Fight);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("SwitchBtn").AddClick(ChangeShips);
        Get<Button>("btnExpand").AddClick(ChangeShips);
        Get<Button>("MainShipBtn").AddClick(ChangeShips);
        Get<Button>("LeftShipBtn").AddClick(() => BringForward(GlobalConst.SetShip2));
        Get<Button>("RightShipBtn").AddClick(() => BringForward(GlobalConst.SetShip3));
        Get("testBtn").SetActive(false);
        if (!GlobalData.IsReleaseVersion)
            Get<Button>("testBtn").AddClick(TestFight);
        Hear(MyGlobalEventType.OnChooseShipConfirm, _ => RefreshShipSlots());
        Hear(MyGlobalEventType.UserData_Change, _ => ShowPrice());
        RefreshAll();
        ResetOffers();
    }

    // From the next time the window opens on this day; until then items show the offers of the day before.
    private static void ResetOffers()
    {
        if (Today.GetData(StrConst.D_BattleItem) != 0)
            return;
        Today.SetData(StrConst.D_BattleItem, 1);
        foreach (var item in SupportItemDictionary.GetParamList())
            Today.SetData(StrConst.D_BattleItem_AD_ + item.id, 0);
    }

    private void RefreshAll()
    {
        Get("TipBtn").SetActive(mode == ReportGameMode.Interminable);
        tip.CloseTip();
        ShowTarget();
        RefreshShipSlots();
        Get("UseItemPart").SetActive(battle.TakesItems);
        if (battle.TakesItems)
            items.Show(HomeControl.I.GetSupportItemByType(0));
        ShowPrice();
        if (mode != ReportGameMode.InfinityMode)
            GuideControl.I.TryOpen(Guide);
    }

    private void ShowTarget()
    {
        if (StageDictionary.GetParam(battle.Stage) is { } stage)
            Get<BattleTarget>("Target").Show(stage, battle.IsMission);
        new StarGoals(this).Show(battle.IsMission ? battle.Stage : 0);
        new PowerScale(this).Show(battle.Mission?.Recpower ?? 0);
        var loot = battle.GetLoot();
        Get("DorpPart").SetActive(loot.Length > 0);
        var list = Get<RewardScrollViewUI>("DropScrollView");
        // One below the other
        list.rowCount = Math.Max(1, loot.Length);
        list.InitScrollView(loot, showCount: false, 0);
    }

    private void RefreshShipSlots()
    {
        Get<ShipBtn>("MainShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1));
        Get<ShipBtn>("LeftShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip2));
        Get<ShipBtn>("RightShipBtn").SetShipInfo(PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip3));
    }

    private void ShowPrice() => Get<KitButton>("fightBtn").SetPrice(battle.Price.Num > 0 ? [battle.Price] : []);

    private void SwitchTip()
    {
        isTipOpen = !isTipOpen;
        if (isTipOpen)
            tip.SetLevel(endlessLevel);
        else
            tip.CloseTip();
    }

    // The ship that flies makes way for it.
    private void BringForward(string place)
    {
        if (PlayerShipControl.I.GetShipShowData(place) is not { } ship)
        {
            ChangeShips();
            return;
        }

        PlayerShipControl.I.SetBattleShipId(GlobalConst.SetShip1, ship.id);
        RefreshShipSlots();
    }

    private void ChangeShips()
    {
        if (mode == ReportGameMode.Interminable)
            Module.Show<SwitchShipUI>(false, EndlessLevelDictionary.GetParam(endlessLevel)?.shipIDLst);
        else
            Module.Show<SwitchShipUI>();
    }

    private void Fight()
    {
        if (!PlayerShipControl.I.IsCanFight())
            return;
        if (StageDictionary.Contain(battle.Stage) && battle.TryPay())
            HomeControl.I.EnterBattle(battle.Stage, battle.TakesItems ? items.Chosen : [], battle.Mode, battle.ReturnScreen, null);
        CloseSelf();
    }

    private void TestFight()
    {
        if (PlayerShipControl.I.IsCanFight())
            HomeControl.I.EnterBattle(battle.Stage, items.Chosen, (int)ReportGameMode.TestMode, UIEnum.SelectMissionUI, null);
        StageDataManager.SetInitShip(TestShip);
        CloseSelf();
    }
}
