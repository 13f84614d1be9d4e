using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The base of two pages, one for ships and one for wingmen.
/// A page shows the model of the chosen one, which the player can raise, and below it a strip with all of them.
/// </summary>
public abstract partial class HangarUI : UIOrderBase
{
    // Windows with a greater weight leave the model in sight.
    private const int MaxCoveringWindowWeight = 99;

    private int selectedIndex = -1;

    protected HangarUI()
    {
        Weight = 1;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show1);
    }

    /// <summary>The chosen ship or wingman, or null before the first frame.</summary>
    public HangarUnit? SelectedUnit { get; private set; }

    protected IReadOnlyList<ShipCustomItem> StripCells { get; private set; } = [];

    /// <summary>The page to which a button leads: the page for wingmen if this one is for ships, and the other way round.</summary>
    protected abstract UIEnum OtherPage { get; }

    /// <summary>All ships or wingmen, in the order of the strip.</summary>
    protected abstract IEnumerable<HangarUnit> Units { get; }

    /// <summary>The place in the strip of the ship or wingman that is chosen first.</summary>
    protected abstract int InitialIndex { get; }

    /// <summary>Whether the player may raise the ships or wingmen of this page.</summary>
    protected virtual bool CanUpgrade => true;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private KitButton LevelUpButton => Get<KitButton>("btnUpLevel");

    private BtnVideo VideoButton => Get<BtnVideo>("btnADUpLevel");

    public override void Refresh()
    {
        if (StripCells.Count > 0)
            return;
        StripCells = ShowStrip(Units.Where(static unit => unit.HasAllTableRows));
        Get<LocateScrollViewByPos>("Strip").InitScrollView([.. StripCells.Select(static cell => (Transform)cell.rectTransform)]);
        Run(SelectInitialUnit());
    }

    public override void OnWakeup()
    {
        UpdateOtherPageButton();
        if (SelectedUnit is null)
            return;
        foreach (var cell in StripCells)
            cell.Refresh();
        ShowSelectedUnit(isAnimated: true);
    }

    public override void OnSleep(int weight)
    {
        if (weight <= MaxCoveringWindowWeight)
            ReleaseModel();
    }

    /// <summary>Chooses the ship or wingman with this id, if it is in the strip.</summary>
    public void SelectById(int id)
    {
        if (GetStripIndex(id) is >= 0 and var index)
            SwitchToIndex(index);
    }

    protected override void Awake()
    {
        base.Awake();
        Get("UpLevelImg").SetActive(false);
        Get("GetPropImg").SetActive(false);
        BindUpgradeButtons();
        BindNavigation();
        CallEveryFrame(TickLevelUpMark);
        UpdateOtherPageButton();
    }

    /// <summary>Saves which place of the strip is chosen, for the next time that the page opens.</summary>
    protected abstract void SaveSelectedIndex(int index);

    protected abstract void ShowModel(HangarUnit unit);

    protected abstract void ReleaseModel();

    /// <summary>Returns the picture on the button that leads to the other page.</summary>
    protected abstract string GetOtherPageSpriteName();

    protected virtual IReadOnlyList<ShipCustomItem> ShowStrip(IEnumerable<HangarUnit> units) => ShowStrip<ShipCustomItem>(units);

    protected Cells<TCell> ShowStrip<TCell>(IEnumerable<HangarUnit> units) where TCell : ShipCustomItem
    {
        var cells = Cells<TCell>("Strip");
        cells.Show(units.Index(), (cell, unit) => cell.Bind(unit.Item, () => Select(unit.Index)));
        return cells;
    }

    /// <returns>The place in the strip, or -1 if the ship or wingman is not there.</returns>
    protected int GetStripIndex(int id) => StripCells.ToList().FindIndex(cell => cell.Unit.Id == id);

    private static void OpenScreen(UIEnum screen, params object?[] args) => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, [screen, .. args]);

    private static void ShowPriceItemDetails(int[]? price)
    {
        if (price is [var item, ..])
            UserItemControl.CheckItemDetail(item);
    }

    private IEnumerator SelectInitialUnit()
    {
        yield return Wait.EndOfFrame;
        SwitchToIndex(InitialIndex);
    }

    // The saved place may lie beyond the end of the strip, if the tables have lost a row since.
    private void SwitchToIndex(int index)
    {
        if (StripCells.Count == 0)
            return;
        index = Math.Clamp(index, 0, StripCells.Count - 1);
        if (StripCells[index].toggle.IsOn)
            Select(index);
        else
            StripCells[index].toggle.IsOn = true;
        Get<LocateScrollViewByPos>("Strip").MoveToTarget(index);
    }

    private void MoveSelection(int by)
    {
        if (StripCells.Count > 0)
            SwitchToIndex((selectedIndex + by + StripCells.Count) % StripCells.Count);
    }

    private void Select(int index)
    {
        SelectedUnit = StripCells[index].Unit;
        selectedIndex = index;
        SaveSelectedIndex(index);
        HideLevelUpMarks();
        ShowSelectedUnit(isAnimated: true);
    }

    private void ShowSelectedUnit(bool isAnimated)
    {
        if (SelectedUnit is null)
            return;
        ShowModel(SelectedUnit);
        ShowUnitDetails(SelectedUnit);
        if (isAnimated)
            Get<ClipPlayer>("PropertiesAnimation").Play();
    }

    private void BindNavigation()
    {
        Get<Button>("btnPreShip").AddClick(() => MoveSelection(-1));
        Get<Button>("btnNextShip").AddClick(() => MoveSelection(1));
        Get<Button>("btnSwitchFriend").AddClick(OpenOtherPage);
        Get<Button>("btnDetal").AddClick(() => UIModule.Show<WingmanDetalUI>(SelectedUnit?.Kind, SelectedUnit?.AppearanceRow));
        Get<Button>("btnShipDetal").AddClick(() => ShowAttributeWindow(1));
        Get<Button>("btnZhandouli").AddClick(() => ShowAttributeWindow(0));
        Get<Button>("Btn_try").AddClick(() => SelectedUnit?.StartTrial());
        Get<Button>("btn_packUI").AddClick(() => SelectedUnit?.OpenActivity());
        Get<Button>("BtnItem_unlock").AddClick(() => ShowPriceItemDetails(SelectedUnit?.NextStarPrice));
        Get<Button>("BtnItem_locked").AddClick(() => ShowPriceItemDetails(SelectedUnit?.UnlockPrice));
    }

    private void UpdateOtherPageButton()
    {
        Get<Image>("Img_switch").SetSpriteAuto(GetOtherPageSpriteName());
        Get("Img_switchLock").SetActive(!PlayDataManager.Instance.CheckPassWithUnlock(OtherPage, showMessage: false));
    }

    private void ShowAttributeWindow(int tab)
    {
        if (SelectedUnit is { } unit)
            UIModule.Show<PlayerDetalUI>(unit.Kind, unit.TableRow is PlayerShip ship ? ship.id : unit.Id, tab);
    }

    private void OpenOtherPage()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(OtherPage, showMessage: true))
            return;
        ReleaseModel();
        CloseSelf();
        OpenScreen(OtherPage);
    }
}
