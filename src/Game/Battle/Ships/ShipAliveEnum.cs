namespace Proj_pavik;

/// <summary>How alive a ship is.</summary>
public enum ShipAliveEnum
{
    Alive = 1,
    SecKill = 2,
    Dieing = 2,
    Dead = 3,
}
