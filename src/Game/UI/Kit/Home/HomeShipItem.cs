namespace Proj_pavik;

/// <summary>Shows a ship in large, with engines that burn.</summary>
public sealed class HomeShipItem : Component
{
    public LargeDrawing Hull = null!;

    /// <param name="playerShipId">The ship at its star.</param>
    public void ShowShip(int playerShipId)
    {
        if (PlayerShipDictionary.GetParam(playerShipId) is { } star && ShipShowDataDictionary.GetParam(star.ShipID) is { } ship)
            Hull.Show(ship, star.Star);
    }

    public void ReleaseShip() => Hull.Show("");
}
