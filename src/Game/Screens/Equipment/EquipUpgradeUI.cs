namespace Proj_pavik.UI.MainMenu;

/// <summary>Feeds pieces of the bag to one that is worn. Opened with the piece and its slot.</summary>
[StandIn("ship screens")]
public sealed class EquipUpgradeUI : UIOrderBase
{
    /// <summary>The slot that is shown.</summary>
    public int CurIndex => -1;

    /// <param name="refreshList">Whether the bag is listed anew, too.</param>
    public void ShowInfo(EquipmentRunTimeData piece, int slot, bool refreshList) { }

    public bool IsSelect(EquipmentRunTimeData piece) => false;

    public void AddEquipToUpLevelLst(EquipmentRunTimeData piece) { }

    public void RemoveEquipFromUpLevelLst(EquipmentRunTimeData piece) { }

    /// <summary>Whether what is chosen is enough for the piece's highest level.</summary>
    public bool IsFullExp() => false;
}
