namespace Proj_pavik;

/// <summary>A reward that waits, as it is saved.</summary>
public sealed class TempDataForSave
{
    public int mItemID;
    public int mItemNum;
    public UserEquipmentData? mEquipment;
    public int mWingmanID;
}
