namespace Proj_pavik;

/// <summary>Makes the <see cref="LargeDrawing"/> of the same object show the player's ship, and follow when the player chooses another one.</summary>
public sealed class OwnShipView : Component
{
    private (ShipShowData? Ship, int Star) displayedShip;

    protected override void OnEnabled() => UpdateShip();

    protected override void OnFrame() => UpdateShip();

    private void UpdateShip()
    {
        if (!PavikMainControl.PavikInit || LargeDrawingExtensions.FindOwnShip() is not { Ship: not null } own || own == displayedShip)
            return;
        displayedShip = own;
        GetComponent<LargeDrawing>()?.ShowOwnShip();
    }
}
