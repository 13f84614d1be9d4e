namespace Proj_pavik;

/// <summary>Lets the drawing beside it show the player's ship: as soon as the game knows which one that is, and whenever another one takes the lead.</summary>
public sealed class OwnShip : Component
{
    private (ShipShowData? Ship, int Star) shown;

    protected override void OnEnabled() => Show();

    protected override void OnFrame() => Show();

    private void Show()
    {
        if (!PavikMainControl.PavikInit || DrawnRows.FindOwnShip() is not { Ship: not null } own || own == shown)
            return;
        shown = own;
        GetComponent<LargeDrawing>()?.ShowOwnShip();
    }
}
