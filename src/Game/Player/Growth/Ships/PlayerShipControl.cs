namespace Proj_pavik;

/// <summary>The player's ships: which there are, how they grow and which fly.</summary>
public sealed partial class PlayerShipControl : PropertiesControlBase<PlayerShipControl>
{
    public OrderedDictionary<int, UserShipData> GetAllShip() => UserDataManager.Instance.RunTimeData.UserShipDic;

    public UserShipData? GetShipData(int shipId) => GetAllShip().GetValueOrDefault(shipId);

    public bool CheckOwnShip(int shipId) => GetAllShip().ContainsKey(shipId);

    /// <summary>0 for one that the player does not have.</summary>
    public int GetShipStar(int shipId) => GetShipData(shipId)?.Star ?? 0;

    /// <summary>How many of its level effects the ship has.</summary>
    public int GetShipDetalLv(int shipId) => GetShipData(shipId) is { } ship ? LevelEffects.Count(ship.GetShipShowData()?.Unlock ?? [], ship.Level) : 0;

    /// <summary>Whether the player has done what a task asks of a ship.</summary>
    public bool CheckShipMission(int shipId, ShipMission type, int target) => GetShipData(shipId) is { } ship && type switch
    {
        ShipMission.Own => true,
        ShipMission.Star => ship.Star >= target,
        ShipMission.Level => ship.Level >= target,
        _ => false,
    };

    public bool CheckShipCanUpStar(int shipId)
        => GetShipData(shipId) is { } ship && !ship.IsStarMax() && ship.GetPlayerShip() is { } row && UserItemControl.I.IsItemEnough(row.UpStarConsume);

    public string GetShipSprite(ShipShowData row, int star) => StarForm.GetPicture(row.sprite, star);

    public string GetShipSprite(int shipId) => ShipShowDataDictionary.GetParam(shipId) is { } row ? GetShipSprite(row) : "";

    /// <summary>Its first form for a ship that the player does not have.</summary>
    public string GetShipSprite(ShipShowData row) => GetShipSprite(row, GetShipStar(row.id));
}
