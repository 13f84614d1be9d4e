namespace Proj_pavik;

/// <summary>Finds the large drawing of a ship.</summary>
public static class ShipDrawings
{
    // Icons are called like the ships, and so are their drawings.
    private const string IconStart = "ship_";

    /// <summary>Shows the ship that fights, or else the first of the line-up, as its stars have made it.</summary>
    /// <param name="folder">"Ships", or "Wrecks" for what is left of it.</param>
    public static void ShowOwnShip(this LargeDrawing drawing, string folder)
    {
        if ((StageDataManager.GetShipShowData() ?? PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1)) is { } ship)
            drawing.Show($"{folder}/{ship.icon.Replace(IconStart, "")}", StarForm.Of(PlayerShipControl.I.GetShipStar(ship.id)));
    }
}
