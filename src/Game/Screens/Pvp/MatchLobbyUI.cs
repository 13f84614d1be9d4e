using Proj_pavik.PbClientMsg;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of the windows in which matches begin: the player chooses ships and items there, and starts the search for an opponent.</summary>
public abstract class MatchLobbyUI : UIOrderBase
{
    private static readonly string[] ShipSlotKeys = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private SupportItemSelection supportItemSelection = null!;

    protected MatchLobbyUI()
    {
        Weight = 50;
        // The counters of the home screen stay visible, because matches cost diamonds once the player has used up the free matches of the day.
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private protected static PvpMatchControl PvpMatch => PvpMatchControl.I;

    private protected static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>The kind of matches that begin here.</summary>
    private protected abstract MatchKind Kind { get; }

    /// <summary>The type of support items that the player can take into these matches.</summary>
    private protected abstract int SupportItemType { get; }

    /// <summary>Returns the ids of the support items that the player has selected.</summary>
    public List<int> GetAllUseItem() => [.. supportItemSelection.ChosenItemIds];

    public override void OnWakeup()
    {
        RefreshShipSlots();
        supportItemSelection.RefreshItems();
        RefreshPlayBtn();
        base.OnWakeup();
    }

    public void RefreshPlayBtn()
    {
        var button = Get<KitButton>("Btn_play");
        var free = Kind.RemainingFreeBattles;
        button.SetText(free > 0 ? $"{LangText.GetText("Battle")} ({free})" : LangText.GetText("Battle"));
        button.SetPrice(free > 0 ? [] : [Kind.GetBattlePrice()]);
    }

    protected override void InitializeComponent()
        => supportItemSelection = new SupportItemSelection(Get<ItemScrollViewUI>("UseScrollView"), Get<Text>("ItemNote"));

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_play").AddClick(OnPlayClick);
        for (var place = 1; place <= ShipSlotKeys.Length; place++)
            Get<Button>($"ShipBtn{place}").AddClick(static () => UIModule.Show<SwitchShipUI>());
        Listen(MyGlobalEventType.OnChooseShipConfirm, _ => RefreshShipSlots());
        Listen(MyGlobalEventType.UserData_Change, _ =>
        {
            supportItemSelection.RefreshItems();
            RefreshPlayBtn();
        });

        PvpMatch.ConnectMatchServer();
        // When the window closes, in whatever way, the game disconnects from the match server, unless a match begins.
        CallOnDestroy(static () =>
        {
            if (PvpMatch.State == PLayerStateEnum.Idle)
                PvpMatch.Disconnect();
        });
        RefreshShipSlots();
        supportItemSelection.Show(HomeControl.I.GetSupportItemByType(SupportItemType));
        RefreshPlayBtn();
    }

    /// <summary>Looks for an opponent.</summary>
    private protected abstract void StartSearch();

    private void RefreshShipSlots()
    {
        foreach (var (i, place) in ShipSlotKeys.Index())
            Get<ShipBtn>($"ShipBtn{i + 1}").SetShipInfo(PlayerShipControl.I.GetShipShowData(place));
    }

    // The player pays when the battle begins, not here, because the search may find no opponent.
    private void OnPlayClick()
    {
        if (!PlayerShipControl.I.IsCanFight())
            return;
        var price = Kind.GetBattlePrice();
        if (Kind.RemainingFreeBattles <= 0 && UserItemControl.I.GetItemNum(price.ID) < price.Num)
            UserItemControl.I.TryUseItem(ItemWay.消耗_竞技模式挑战, price, showLack: true);
        else if (!PvpMatch.IsWaitMatchRsp)
            StartSearch();
    }
}
