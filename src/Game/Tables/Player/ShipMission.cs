namespace Proj_pavik;

/// <summary>What a task asks of a ship.</summary>
public enum ShipMission
{
    Own = 0,
    Star = 1,
    Level = 2,
}
