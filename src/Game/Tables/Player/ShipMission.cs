namespace Proj_pavik;

/// <summary>The conditions that a task can set for a ship.</summary>
public enum ShipMission
{
    Own = 0,
    Star = 1,
    Level = 2,
}
