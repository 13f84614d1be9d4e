namespace Proj_pavik;

/// <summary>The player's equipment: what there is, what is worn and what that gives.</summary>
public sealed partial class EquipmentControl : RichControlBase<EquipmentControl>
{
    /// <summary>A number that no piece had before.</summary>
    public int GetEQID() => 0;

    public void AddEquipment(int equipmentId) { }

    public void AddEquipment(EquipmentRunTimeData piece) { }

    /// <param name="slot">From 0 to 7.</param>
    public bool IsEquipSlotUnLock(int slot) => false;
}
