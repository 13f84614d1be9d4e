namespace Proj_pavik;

/// <summary>What the player owns, as it is saved.</summary>
public sealed class UserSaveData
{
    public int UserID;
    public string UserNickName = "";
    public int Energy;

    /// <summary>The items of older saves.</summary>
    public UserItemData[]? userItemList;

    public UserShipData[]? userShipList;
    public UserEquipmentData[]? userEquipmentDataList;

    /// <summary>What is in the bag.</summary>
    public UserItemData[]? userItem_EncryptList;

    public UserPilotData[]? userPilotDataList;
}
