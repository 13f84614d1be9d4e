namespace Proj_pavik;

/// <summary>The kinds of events in <see cref="ActivityMasterConfig"/>.</summary>
public enum ActType
{
    Piece = 100,
    CallOfShip = 101,
    ShipUpstar = 102,
}
