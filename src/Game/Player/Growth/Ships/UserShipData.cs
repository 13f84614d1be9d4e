namespace Proj_pavik;

/// <summary>A ship that the player has.</summary>
public sealed class UserShipData
{
    public const int MostStars = 10;

    public int ShipID;
    public int Star;
    public int Level;

    public UserShipData() { }

    public UserShipData(int shipId, int star, int level) => (ShipID, Star, Level) = (shipId, star, level);

    public ShipShowData? GetShipShowData() => ShipShowDataDictionary.GetParam(ShipID);

    /// <summary>The row of the ship at its star.</summary>
    public int GetPlayShipID() => GetPlayShipID(Star);

    public PlayerShip? GetPlayerShip() => PlayerShipDictionary.GetParam(GetPlayShipID());

    /// <summary>None at the highest star.</summary>
    public PlayerShip? GetNextPlayerShip() => IsStarMax() ? null : PlayerShipDictionary.GetParam(GetPlayShipID(Star + 1));

    public bool IsStarMax() => Star >= MostStars;

    public ShipUpLevelConfig? GetUpLevelInfo() => GetLevelInfo(Level);

    /// <summary>None at the highest level that the table has.</summary>
    public ShipUpLevelConfig? GetNextLevelInfo() => GetLevelInfo(Level + 1);

    /// <summary>No higher level is open to the player for now.</summary>
    public bool IsLevelMax() => Level >= PlayDataManager.Instance.GetShipMaxLevel();

    /// <summary>The row of <see cref="ShipUpLevelConfig"/> for a level of this ship.</summary>
    internal int GetLevelId(int level) => (GetShipShowData()?.Rare ?? 0) * 10000 + level;

    private int GetPlayShipID(int star) => ShipID + star * 100;

    private ShipUpLevelConfig? GetLevelInfo(int level)
        => GetLevelId(level) is var id && ShipUpLevelConfigDictionary.Contain(id) ? ShipUpLevelConfigDictionary.GetParam(id) : null;
}
