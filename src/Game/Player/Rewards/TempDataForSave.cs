namespace Proj_pavik;

/// <summary>A reward that the player hasn't received yet, in the form in which it is saved.</summary>
public sealed class TempDataForSave
{
    public int mItemID;
    public int mItemNum;
    public UserEquipmentData? mEquipment;
    public int mWingmanID;
}
