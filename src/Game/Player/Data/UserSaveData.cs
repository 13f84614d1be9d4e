namespace Proj_pavik;

/// <summary>The player's possessions in the form in which they are saved.</summary>
public sealed class UserSaveData
{
    public int UserID;
    public string UserNickName = "";
    public int Energy;

    /// <summary>The items of older saves.</summary>
    public UserItemData[]? userItemList;

    public UserShipData[]? userShipList;
    public UserEquipmentData[]? userEquipmentDataList;

    /// <summary>The items in the bag.</summary>
    public UserItemData[]? userItem_EncryptList;

    public UserPilotData[]? userPilotDataList;
}
