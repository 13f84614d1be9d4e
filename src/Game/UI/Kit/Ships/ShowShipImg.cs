namespace Proj_pavik;

/// <summary>The picture of a ship or a wingman, as its stars have made it.</summary>
public sealed class ShowShipImg : Component
{
    public Image shipImg = null!;

    /// <summary>Belongs to what is shown now, and goes with it.</summary>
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
