namespace Proj_pavik;

/// <summary>A mine, which waits for somebody to come near.</summary>
[StandIn("special enemies")]
public sealed class ShipView_E_Mine : ShipView_Enemy
{
    /// <summary>Begins to count down.</summary>
    public void ReadyToStart() { }
}
