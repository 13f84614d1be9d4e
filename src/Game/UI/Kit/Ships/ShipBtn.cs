namespace Proj_pavik;

/// <summary>A button that shows a ship, or that its place is empty.</summary>
public sealed class ShipBtn : Component
{
    private SceneObject Background => Transform.Find("BG")!.SceneObject;

    private SceneObject Icon => Transform.Find("ShipIcon")!.SceneObject;

    private SceneObject? Effect => Transform.Find("Effect")?.SceneObject;

    private Text? Label => Transform.Find("Name")?.GetComponent<Text>();

    /// <param name="ship">The ship; null for an empty place.</param>
    public void SetShipInfo(ShipShowData? ship)
    {
        Background.SetActive(ship is null);
        Icon.SetActive(ship is not null);
        Effect?.SetActive(ship is not null);
        Label?.Content = LangText.GetText(ship?.name);
        if (ship is null)
            return;
        // Small buttons have an Image, large ones a LargeDrawing.
        Icon.GetComponent<Image>()?.SetSpriteAuto(PlayerShipControl.I.GetShipSprite(ship));
        Icon.GetComponent<LargeDrawing>()?.Show(ship, PlayerShipControl.I.GetShipStar(ship.id));
    }
}
