namespace Proj_pavik.UI.MainMenu;

/// <content>The details of a piece, in a window that leaves the slots and the bag in sight, so that the player can compare one piece after another.</content>
public sealed partial class EquipmentUI
{
    private static EquipDetalUI? DetailsWindow => UIModule.GetUI<EquipDetalUI>();

    /// <summary>Returns whether the window with the details shows this piece.</summary>
    public bool IsShowingDetails(EquipmentRunTimeData piece) => DetailsWindow?.DisplayedEquipment == piece;

    /// <summary>Shows the details of the piece. If they are already shown, their window closes.</summary>
    public void ToggleDetails(EquipmentRunTimeData piece, bool canWear, bool canTakeOff, bool canMerge, bool isBetter)
    {
        if (DetailsWindow is not { } sheet)
            UIModule.Show<EquipDetalUI>(piece, canWear, canTakeOff, canMerge, isBetter);
        else if (sheet.DisplayedEquipment == piece)
            sheet.CloseSelf();
        else if (sheet.isInstance)
            sheet.Show(piece, canWear, canTakeOff, canMerge, isBetter);
    }

    /// <summary>Makes room for the window with the details, and scrolls to the piece. To be called when that window opens or shows another piece.</summary>
    public void MakeRoomForDetails(EquipmentRunTimeData piece)
    {
        RefreshBagList(toTop: false);
        bagGrid?.ScrollIntoView(piece);
    }
}
