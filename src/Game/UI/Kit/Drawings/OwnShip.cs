namespace Proj_pavik;

/// <summary>Lets the drawing beside it show the player's ship, as soon as the game knows which one that is.</summary>
public sealed class OwnShip : Component
{
    private bool isShown;

    protected override void OnEnabled() => Show();

    protected override void OnFrame() => Show();

    private void Show()
    {
        if (isShown || !PavikMainControl.PavikInit)
            return;
        isShown = true;
        GetComponent<LargeDrawing>()?.ShowOwnShip();
    }
}
