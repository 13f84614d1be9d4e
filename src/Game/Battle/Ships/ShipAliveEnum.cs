namespace Proj_pavik;

/// <summary>Whether a ship is alive, dying or dead.</summary>
public enum ShipAliveEnum
{
    Alive = 1,
    SecKill = 2,
    Dieing = 2,
    Dead = 3,
}
