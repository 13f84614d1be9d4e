namespace Proj_pavik;

/// <summary>A mission of the event about one ship (<see cref="ActivityInfo_Piece"/>).</summary>
public sealed class ActPieceMission : ShipGoal
{
    /// <summary>
    /// Where the button leads: for a ship that the player has to own, the product that sells it;
    /// otherwise a <see cref="UIEnum"/>, or a row of <see cref="JumpUICheck"/> and an argument for the screen.
    /// </summary>
    public int[] JumpID = [];
}
