namespace Proj_pavik;

/// <summary>Shows a large picture of a ship with burning engines.</summary>
public sealed class HomeShipItem : Component
{
    public LargeDrawing Hull = null!;

    /// <param name="playerShipId">The id of a row of <see cref="PlayerShip"/>, which names the ship and its stars.</param>
    public void ShowShip(int playerShipId)
    {
        if (PlayerShipDictionary.GetParam(playerShipId) is { } star && ShipShowDataDictionary.GetParam(star.ShipID) is { } ship)
            Hull.Show(ship, star.Star);
    }

    public void ReleaseShip() => Hull.Show("");
}
