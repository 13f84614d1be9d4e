namespace Proj_pavik;

/// <summary>A mission of the event about one ship (<see cref="ActivityInfo_Piece"/>).</summary>
public sealed class ActPieceMission : ShipGoal
{
    /// <summary>Where the button of the mission leads. If the player has to own a ship, this is the product with which the player can buy it; otherwise a <see cref="UIEnum"/>, or a row of <see cref="JumpUICheck"/> and an argument for the screen.</summary>
    public int[] JumpID = [];
}
