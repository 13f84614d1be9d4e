namespace Proj_pavik;

/// <summary>A ship that the player has.</summary>
public sealed class UserShipData
{
    public const int MaxStars = 10;

    public int ShipID;
    public int Star;
    public int Level;

    public UserShipData() { }

    public UserShipData(int shipId, int star, int level)
    {
        ShipID = shipId;
        Star = star;
        Level = level;
    }

    public ShipShowData? GetShipShowData() => ShipShowDataDictionary.GetParam(ShipID);

    /// <summary>The id of the ship's row at its present star.</summary>
    public int GetPlayShipID() => GetPlayShipID(Star);

    public PlayerShip? GetPlayerShip() => PlayerShipDictionary.GetParam(GetPlayShipID());

    /// <summary>The ship's row at the next star; null at the highest star.</summary>
    public PlayerShip? GetNextPlayerShip() => IsStarMax() ? null : PlayerShipDictionary.GetParam(GetPlayShipID(Star + 1));

    public bool IsStarMax() => Star >= MaxStars;

    public ShipUpLevelConfig? GetUpLevelInfo() => FindLevelRow(Level);

    /// <summary>The table row for the next level; null if the present level is the last one in the table.</summary>
    public ShipUpLevelConfig? GetNextLevelInfo() => FindLevelRow(Level + 1);

    /// <summary>Whether the ship has the highest level that is open to the player at present.</summary>
    public bool IsLevelMax() => Level >= PlayDataManager.Instance.GetShipMaxLevel();

    /// <summary>The id of the row in <see cref="ShipUpLevelConfig"/> for a level of this ship.</summary>
    internal int GetLevelRowId(int level) => (GetShipShowData()?.Rare ?? 0) * 10000 + level;

    private int GetPlayShipID(int star) => ShipID + star * 100;

    private ShipUpLevelConfig? FindLevelRow(int level)
        => GetLevelRowId(level) is var id && ShipUpLevelConfigDictionary.Contain(id) ? ShipUpLevelConfigDictionary.GetParam(id) : null;
}
