namespace Proj_pavik;

/// <summary>A mission of the activity around ship parts.</summary>
public sealed class ActPieceMission : ShipGoal
{
    /// <summary>Where its button leads: to the purchase of a product for a ship to own, else to a <see cref="UIEnum"/>, or to a row of <see cref="JumpUICheck"/> with an argument.</summary>
    public int[] JumpID = [];
}
