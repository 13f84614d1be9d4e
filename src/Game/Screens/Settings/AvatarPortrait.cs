namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a large drawing of the pilot or the ship on the player's picture.</summary>
internal static class AvatarPortrait
{
    public static void Show(LargeDrawing drawing, PlayerAvatar avatar)
    {
        if (ShipShowDataDictionary.GetParam(avatar.holdId) is { } ship)
            drawing.Show(ship, PlayerShipControl.I.GetShipStar(ship.id));
        else if (PilotShowConfigDictionary.GetParamList().Find(row => row.PilotIcon == avatar.avatarSprite) is { } pilot)
            drawing.Show(pilot);
        else
            drawing.ShowOwnShip();
    }
}
