namespace Proj_pavik;

/// <summary>The player's ships: which ones the player has, how they are improved, and which ones are in the line-up.</summary>
public sealed partial class PlayerShipControl : PropertiesControlBase<PlayerShipControl>
{
    public OrderedDictionary<int, UserShipData> GetAllShip() => UserDataManager.Instance.RunTimeData.UserShipDic;

    public UserShipData? GetShipData(int shipId) => GetAllShip().GetValueOrDefault(shipId);

    public bool CheckOwnShip(int shipId) => GetAllShip().ContainsKey(shipId);

    /// <summary>The star of the ship; 0 if the player doesn't have it.</summary>
    public int GetShipStar(int shipId) => GetShipData(shipId)?.Star ?? 0;

    /// <summary>How many of its additional effects the ship has at its level.</summary>
    public int GetShipDetalLv(int shipId) => GetShipData(shipId) is { } ship ? LevelEffects.Count(ship.GetShipShowData()?.Unlock ?? [], ship.Level) : 0;

    /// <summary>Whether the player's ship meets the condition of a task, such as having a certain star.</summary>
    public bool CheckShipMission(int shipId, ShipMission type, int target) => GetShipData(shipId) is { } ship && type switch
    {
        ShipMission.Own => true,
        ShipMission.Star => ship.Star >= target,
        ShipMission.Level => ship.Level >= target,
        _ => false,
    };

    public bool CheckShipCanUpStar(int shipId)
        => GetShipData(shipId) is { } ship && !ship.IsStarMax() && ship.GetPlayerShip() is { } row && UserItemControl.I.IsItemEnough(row.UpStarConsume);

    public string GetShipSprite(ShipShowData row, int star) => StarAppearance.GetSpriteName(row.sprite, star);

    public string GetShipSprite(int shipId) => ShipShowDataDictionary.GetParam(shipId) is { } row ? GetShipSprite(row) : "";

    /// <summary>The sprite of the ship, whose look changes with its stars. If the player doesn't have the ship, returns its first look.</summary>
    public string GetShipSprite(ShipShowData row) => GetShipSprite(row, GetShipStar(row.id));
}
