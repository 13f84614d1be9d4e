namespace Proj_pavik.UI.MainMenu;

/// <summary>Takes equipment apart.</summary>
[StandIn("ship screens")]
public sealed class EquipDecomposeUI : UIOrderBase
{
    public bool IsSelect(EquipmentRunTimeData piece) => false;

    public void AddEquipToDecomposeLst(EquipmentRunTimeData piece) { }

    public void RemoveEquipFromDecomposeLst(EquipmentRunTimeData piece) { }

    /// <summary>Shows what the chosen pieces bring.</summary>
    public void UpdateRwds() { }
}
