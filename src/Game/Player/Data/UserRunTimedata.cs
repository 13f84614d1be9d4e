namespace Proj_pavik;

/// <summary>What the player owns: bag, hangar and crew work on these very maps.</summary>
public sealed class UserRunTimedata
{
    /// <summary>0 until the player has been given what everybody begins with.</summary>
    public int UserID;

    public string UserNickName = "";

    /// <summary>The items of older saves; the bag does not use them.</summary>
    public readonly OrderedDictionary<int, int> UserItemDic = [];

    public readonly OrderedDictionary<int, UserShipData> UserShipDic = [];
    public readonly OrderedDictionary<int, EquipmentRunTimeData> EquipmentRunTimeDataDic = [];
    public readonly OrderedDictionary<int, UserPilotData> UserPilotDic = [];

    /// <summary>What is in the bag: counts by item.</summary>
    public readonly OrderedDictionary<int, int> userItem_EncryptList = [];
}
