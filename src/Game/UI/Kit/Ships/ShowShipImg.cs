namespace Proj_pavik;

/// <summary>Shows the picture of a ship or wingman, which depends on its stars.</summary>
public sealed class ShowShipImg : Component
{
    public Image shipImg = null!;

    /// <summary>An effect of the ship that is shown now; it is removed together with the ship.</summary>
    public SceneObject? effect;

    public void ShowShip(ShipShowData row) => Show(PlayerShipControl.I.GetShipSprite(row));

    public void ShowShip(int id) => Show(PlayerShipControl.I.GetShipSprite(id));

    public void ShowWingman(int id) => Show(WingmanControl.I.GetWingmanSprite(id));

    private void Show(string sprite)
    {
        effect?.Destroy();
        effect = null;
        shipImg.SetSpriteAuto(sprite);
    }
}
