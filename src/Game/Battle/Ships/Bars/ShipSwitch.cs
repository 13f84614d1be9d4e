namespace Proj_pavik;

/// <summary>The button by which the player changes to another ship of the line-up.</summary>
public sealed class ShipSwitch : Component
{
    public Image? Img_Ship;
    public Button? Btn_SwitchShip;

    /// <summary>Empties while the button waits.</summary>
    public Image? SwitchMask;

    public SceneObject? EnableEffect;

    /// <param name="playerShipId">0 for an empty place.</param>
    public void SetData(int playerShipId) { }

    public void Refresh() { }
}
