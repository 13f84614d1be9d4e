namespace Proj_pavik.UI.MainMenu;

/// <content>The sheet about a piece, which leaves slots and bag in sight and within reach, to compare one piece after another.</content>
public sealed partial class EquipmentUI
{
    private static EquipDetalUI? Sheet => Module.GetUI<EquipDetalUI>();

    /// <summary>Whether the sheet is about that piece.</summary>
    public bool IsExplained(EquipmentRunTimeData piece) => Sheet?.Piece == piece;

    /// <summary>Opens the sheet or turns it to the piece, or closes it when it is about that already.</summary>
    public void Explain(EquipmentRunTimeData piece, bool canWear, bool canTakeOff, bool canMerge, bool isBetter)
    {
        if (Sheet is not { } sheet)
            Module.Show<EquipDetalUI>(piece, canWear, canTakeOff, canMerge, isBetter);
        else if (sheet.Piece == piece)
            sheet.CloseSelf();
        else if (sheet.isInstance)
            sheet.Show(piece, canWear, canTakeOff, canMerge, isBetter);
    }

    /// <summary>The sheet has come, or turned to another piece.</summary>
    public void MakeRoomForSheet(EquipmentRunTimeData piece)
    {
        RefreshBagList(toTop: false);
        bag?.BringIntoSight(piece);
    }
}
