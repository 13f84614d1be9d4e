namespace Proj_pavik;

/// <summary>Lets a ship appear out of nothing; until it can, every ship is there at once.</summary>
[StandIn("ships in battle")]
public sealed class ShipFadeCtr : Component
{
    /// <summary>Makes the ship fully visible.</summary>
    public void ResetFade() { }
}
