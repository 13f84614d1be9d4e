namespace Proj_pavik;

/// <summary>The player's possessions. The controllers of the bag, of the ships, of equipment and of pilots work directly on these dictionaries.</summary>
public sealed class UserRunTimedata
{
    /// <summary>Whether the player has received the first items and the first ship: 0 if not, 1 afterwards.</summary>
    public int UserID;

    public string UserNickName = "";

    /// <summary>The items of older saves; the bag does not use them.</summary>
    public readonly OrderedDictionary<int, int> UserItemDic = [];

    public readonly OrderedDictionary<int, UserShipData> UserShipDic = [];
    public readonly OrderedDictionary<int, EquipmentRunTimeData> EquipmentRunTimeDataDic = [];
    public readonly OrderedDictionary<int, UserPilotData> UserPilotDic = [];

    /// <summary>The items in the bag, with their counts.</summary>
    public readonly OrderedDictionary<int, int> userItem_EncryptList = [];

    // Saved ships, equipment and pilots that this version of the game has in no table. The game doesn't use them, but saves them again unchanged.
    private readonly List<UserShipData> unknownShips = [];
    private readonly List<UserEquipmentData> unknownEquipment = [];
    private readonly List<UserPilotData> unknownPilots = [];

    public UserRunTimedata() { }

    public UserRunTimedata(UserSaveData saved)
    {
        UserID = saved.UserID;
        UserNickName = saved.UserNickName;
        foreach (var item in saved.userItemList ?? [])
            UserItemDic[item.ID] = item.Num;
        foreach (var item in saved.userItem_EncryptList is { Length: > 0 } counts ? counts : saved.userItemList ?? [])
            LoadItem(item);
        foreach (var ship in GetNonNullEntries(saved.userShipList))
            LoadShip(ship);
        foreach (var piece in GetNonNullEntries(saved.userEquipmentDataList))
            LoadEquipment(piece);
        foreach (var pilot in GetNonNullEntries(saved.userPilotDataList))
            LoadPilot(pilot);
    }

    public UserSaveData ToSave() => new()
    {
        UserID = UserID,
        UserNickName = UserNickName,
        userItemList = ToItemArray(UserItemDic),
        userShipList = [.. UserShipDic.Values, .. unknownShips],
        userEquipmentDataList = [.. EquipmentRunTimeDataDic.Values.Select(static piece => piece.ToSaveData()), .. unknownEquipment],
        userItem_EncryptList = ToItemArray(userItem_EncryptList),
        userPilotDataList = [.. UserPilotDic.Values, .. unknownPilots],
    };

    private static UserItemData[] ToItemArray(OrderedDictionary<int, int> counts) => [.. counts.Select(static pair => new UserItemData(pair.Key, pair.Value))];

    private static IEnumerable<T> GetNonNullEntries<T>(T[]? saved) where T : class => (saved ?? []).OfType<T>();

    private static int ClampAndLog(int least, int most, int value, string what, int id)
    {
        var fitting = Math.Clamp(value, least, most);
        if (fitting != value)
            Log.Error($"The save has the invalid value {value} for {what} {id}, so the game uses {fitting}.");
        return fitting;
    }

    // If the table with the highest level is missing, there is no limit.
    private static int GetLimitOrMax(int highest) => highest > 0 ? highest : int.MaxValue;

    private static bool IsKnownOrLog(bool hasRow, string what, int id)
    {
        if (!hasRow)
            Log.Error($"The save has {what} {id}, which is in no table. The game keeps it in the save, but does not use it.");
        return hasRow;
    }

    private void LoadItem(UserItemData item)
    {
        // An entry that couldn't be read has already been logged.
        if (item.ID == 0)
            return;
        userItem_EncryptList[item.ID] = ClampAndLog(0, int.MaxValue, item.Num, "the count of item", item.ID);
        // An item that is in no table is only logged, and stays in the bag, where its count does no harm.
        IsKnownOrLog(!STRItemDictionary.isInit || STRItemDictionary.Contain(item.ID), "the item", item.ID);
    }

    private void LoadShip(UserShipData ship)
    {
        if (!IsKnownOrLog(!ShipShowDataDictionary.isInit || ShipShowDataDictionary.Contain(ship.ShipID), "the ship", ship.ShipID))
        {
            unknownShips.Add(ship);
            return;
        }

        ship.Star = ClampAndLog(1, UserShipData.MaxStars, ship.Star, "the star of ship", ship.ShipID);
        ship.Level = ClampAndLog(1, GetLimitOrMax(PlayDataManager.Instance.GetShipFinalLevel()), ship.Level, "the level of ship", ship.ShipID);
        UserShipDic[ship.ShipID] = ship;
    }

    private void LoadEquipment(UserEquipmentData piece)
    {
        if (IsKnownOrLog(EquipmentDictionary.Contain(piece.ConfigID), "the equipment", piece.ConfigID))
            EquipmentRunTimeDataDic[piece.EQID] = new EquipmentRunTimeData(piece, EquipmentDictionary.GetParam(piece.ConfigID)!);
        else
            unknownEquipment.Add(piece);
    }

    private void LoadPilot(UserPilotData pilot)
    {
        if (!IsKnownOrLog(!PilotShowConfigDictionary.isInit || PilotShowConfigDictionary.Contain(pilot.PilotID), "the pilot", pilot.PilotID))
        {
            unknownPilots.Add(pilot);
            return;
        }

        pilot.Star = ClampAndLog(1, UserPilotData.MaxStars, pilot.Star, "the star of pilot", pilot.PilotID);
        var maxLevel = GetLimitOrMax(PlayDataManager.Instance.GetCurPilotMaxLv(pilot.GetPilotStarID()));
        pilot.Level = ClampAndLog(1, maxLevel, pilot.Level, "the level of pilot", pilot.PilotID);
        UserPilotDic[pilot.PilotID] = pilot;
    }
}
