/*
 * Shows a cell for each kind of box that has a row. Awake creates the cells once, and Refresh and
 * UpdateCountdowns then work on them, so it must run first. On opening and on waking, the stored
 * reward is given after the redraw.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The page with the boxes of equipment: a small one, which can be had every day for videos, and a better one for keys or diamonds.</summary>
public sealed class EquipmentBoxPage : ShopPage
{
    /// <summary>
    /// The order matters, because UpdateCountdowns treats the first cell as the small box.
    /// </summary>
    private static readonly SupplyType[] Kinds = [SupplyType.EquipmentBoxSmall, SupplyType.EquipmentBoxMiddle];

    private Cells<EquipmentBoxItem> boxCells = null!;

    public override void OnOpened()
    {
        base.OnOpened();
        BoxCountReward.GiveStoredReward();
    }

    public override void OnWakeup()
    {
        base.OnWakeup();
        BoxCountReward.GiveStoredReward();
    }

    public override void Refresh()
    {
        foreach (var box in boxCells)
            box.Refresh();
        UpdateCountdowns();
    }

    public override void UpdateCountdowns()
    {
        if (boxCells.Count == 0)
            return;
        boxCells[0].SetTimeCountCD((int)CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_EBoxFreeTimerPrefix + SupplyType.EquipmentBoxSmall));
        boxCells[0].SetFreeCountCD((int)CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshFour));
    }

    protected override void Awake()
    {
        boxCells = Cells<EquipmentBoxItem>("EquipmentBoxParent");
        // OfType drops the null results, so a kind without a row gets no cell.
        var rows = Kinds.Select(static kind => SupplyInfoDictionary.GetParam((int)kind)).OfType<SupplyInfo>();
        boxCells.Show(rows, static (cell, row) => cell.SetData(new EquipmentBox(row)));
    }
}
