namespace Proj_pavik;

/// <summary>Shows how many hits the player's shield can still take.</summary>
public sealed class ShipShieldCtr : Component
{
    public SceneObject? ShieldBg;
    public SceneObject? ShieldCharge;
}
