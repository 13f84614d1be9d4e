namespace Proj_pavik;

/// <summary>Lets the drawing beside it show the player's ship, as soon as the game knows which one that is.</summary>
public sealed class OwnShip : Component
{
    protected override void OnFrame()
    {
        if (!PavikMainControl.PavikInit)
            return;
        GetComponent<LargeDrawing>()?.ShowOwnShip();
        Enabled = false;
    }
}
