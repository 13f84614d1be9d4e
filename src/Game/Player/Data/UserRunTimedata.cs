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
    private readonly List<UserEquipmentData> unknownPieces = [];
    private readonly List<UserPilotData> unknownPilots = [];

    public UserRunTimedata() { }

    public UserRunTimedata(UserSaveData saved)
    {
        UserID = saved.UserID;
        UserNickName = saved.UserNickName;
        foreach (var item in saved.userItemList ?? [])
            UserItemDic[item.ID] = item.Num;
        foreach (var item in saved.userItem_EncryptList is { Length: > 0 } counts ? counts : saved.userItemList ?? [])
            AddItem(item);
        foreach (var ship in Entries(saved.userShipList))
            AddShip(ship);
        foreach (var piece in Entries(saved.userEquipmentDataList))
            AddPiece(piece);
        foreach (var pilot in Entries(saved.userPilotDataList))
            AddPilot(pilot);
    }

    public UserSaveData ToSave() => new()
    {
        UserID = UserID,
        UserNickName = UserNickName,
        userItemList = ToList(UserItemDic),
        userShipList = [.. UserShipDic.Values, .. unknownShips],
        userEquipmentDataList = [.. EquipmentRunTimeDataDic.Values.Select(static piece => piece.ToSaveData()), .. unknownPieces],
        userItem_EncryptList = ToList(userItem_EncryptList),
        userPilotDataList = [.. UserPilotDic.Values, .. unknownPilots],
    };

    private static UserItemData[] ToList(OrderedDictionary<int, int> counts) => [.. counts.Select(static pair => new UserItemData(pair.Key, pair.Value))];

    private static IEnumerable<T> Entries<T>(T[]? saved) where T : class => (saved ?? []).OfType<T>();

    private static int Within(int least, int most, int value, string what, int id)
    {
        var fitting = Math.Clamp(value, least, most);
        if (fitting != value)
            Log.Error($"The save has the invalid value {value} for {what} {id}, so the game uses {fitting}.");
        return fitting;
    }

    // If the table with the highest level is missing, there is no limit.
    private static int LimitOr(int highest) => highest > 0 ? highest : int.MaxValue;

    private static bool IsKnown(bool hasRow, string what, int id)
    {
        if (!hasRow)
            Log.Error($"The save has {what} {id}, which is in no table. The game keeps it in the save, but does not use it.");
        return hasRow;
    }

    private void AddItem(UserItemData item)
    {
        // An entry that couldn't be read has already been logged.
        if (item.ID == 0)
            return;
        userItem_EncryptList[item.ID] = Within(0, int.MaxValue, item.Num, "the count of item", item.ID);
        // An item that is in no table is only logged, and stays in the bag, where its count does no harm.
        IsKnown(!STRItemDictionary.isInit || STRItemDictionary.Contain(item.ID), "the item", item.ID);
    }

    private void AddShip(UserShipData ship)
    {
        if (!IsKnown(!ShipShowDataDictionary.isInit || ShipShowDataDictionary.Contain(ship.ShipID), "the ship", ship.ShipID))
        {
            unknownShips.Add(ship);
            return;
        }

        ship.Star = Within(1, UserShipData.MostStars, ship.Star, "the star of ship", ship.ShipID);
        ship.Level = Within(1, LimitOr(PlayDataManager.Instance.GetShipFinalLevel()), ship.Level, "the level of ship", ship.ShipID);
        UserShipDic[ship.ShipID] = ship;
    }

    private void AddPiece(UserEquipmentData piece)
    {
        if (IsKnown(EquipmentDictionary.Contain(piece.ConfigID), "the equipment", piece.ConfigID))
            EquipmentRunTimeDataDic[piece.EQID] = new EquipmentRunTimeData(piece, EquipmentDictionary.GetParam(piece.ConfigID)!);
        else
            unknownPieces.Add(piece);
    }

    private void AddPilot(UserPilotData pilot)
    {
        if (!IsKnown(!PilotShowConfigDictionary.isInit || PilotShowConfigDictionary.Contain(pilot.PilotID), "the pilot", pilot.PilotID))
        {
            unknownPilots.Add(pilot);
            return;
        }

        pilot.Star = Within(1, UserPilotData.MostStars, pilot.Star, "the star of pilot", pilot.PilotID);
        pilot.Level = Within(1, LimitOr(PlayDataManager.Instance.GetCurPilotMaxLv(pilot.GetPilotStarID())), pilot.Level, "the level of pilot", pilot.PilotID);
        UserPilotDic[pilot.PilotID] = pilot;
    }
}
