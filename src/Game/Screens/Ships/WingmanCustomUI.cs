/*
 * Fills in the wingman side of a hangar page: the overrides give HangarUI the units, the first
 * selection, the model and the strip cells. Which wingman flies along is kept in slot 0 of
 * WingmanControl and not here, so CurrentWingmanId reads it anew each time. Both buttons go
 * through SetWingmanInUse, which writes that slot and then redraws the check marks and the buttons
 * through ShowCurrentWingman.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The page where the player raises wingmen and chooses the one that flies along.
/// With the argument 0, it first shows the wingman that flies along; with 1, the one that was shown last.
/// </summary>
public sealed class WingmanCustomUI : HangarUI
{
    /// <summary>
    /// Written to the slot to leave it empty, and also used when no unit is selected.
    /// </summary>
    private const int NoWingmanId = 0;

    protected override UIEnum OtherPage => UIEnum.ShipCustomUI;

    protected override IEnumerable<HangarUnit> Units => WingmanDictionary.GetParamList().Select(static row => new HangarWingman(row));

    protected override int InitialIndex
    {
        get
        {
            // -1 covers an argument other than 0; a negative strip index is treated alike, and
            // both fall back to the index that WingmanControl keeps.
            var flying = GetArg<int>(0) == 0 ? GetStripIndex(CurrentWingmanId) : -1;
            return flying >= 0 ? flying : WingmanControl.GetCurSelectWingmanIndex();
        }
    }

    protected override bool CanUpgrade => HomeControl.CheckJumpUI(UIEnum.WMControl, showMessage: false);

    private static WingmanControl WingmanControl => WingmanControl.I;

    private static int CurrentWingmanId => WingmanControl.GetCurrentUseWingman(0);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnUsed").AddClick(() => SetWingmanInUse(SelectedUnit?.Id ?? NoWingmanId, "chuzhanchenggong"));
        Get<Button>("btnUnUse").AddClick(() => SetWingmanInUse(NoWingmanId, "huicangchenggong"));
    }

    protected override IReadOnlyList<ShipCustomItem> ShowStrip(IEnumerable<HangarUnit> units) => ShowStrip<WingmanItem>(units);

    protected override void SaveSelectedIndex(int index) => WingmanControl.SetCurSelectWingman(index);

    protected override void ShowModel(HangarUnit unit) => Get<BattleWingman>("ShipImage").InitWingmanAtHome((Wingman)unit.TableRow);

    protected override void ReleaseModel() => Get<BattleWingman>("ShipImage").DestroyAllWeapon();

    protected override string GetOtherPageSpriteName()
        => ShipShowDataDictionary.GetParamAll() is [var first, ..] ? PlayerShipControl.I.GetShipSprite(first) : "";

    protected override void ShowUnitDetails(HangarUnit unit)
    {
        base.ShowUnitDetails(unit);
        ShowCurrentWingman();
    }

    private void SetWingmanInUse(int id, string message)
    {
        WingmanControl.SetCurrentUseWingman(0, id);
        ShowCurrentWingman();
        EasyFunction.ShowMessage(LangText.GetText(message));
    }

    private void ShowCurrentWingman()
    {
        foreach (var cell in Cells<WingmanItem>("Strip"))
            cell.SetUser(CurrentWingmanId);
        // Both buttons need an owned unit, and then the ids decide, so at most one of them is
        // visible.
        Get("btnUsed").SetActive(SelectedUnit is { IsOwned: true } && SelectedUnit.Id != CurrentWingmanId);
        Get("btnUnUse").SetActive(SelectedUnit is { IsOwned: true } && SelectedUnit.Id == CurrentWingmanId);
    }
}
