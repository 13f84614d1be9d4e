namespace Proj_pavik;

/// <summary>A task of the activity around a ship's stars.</summary>
public sealed class UpstarActMission : ShipGoal
{
    /// <summary>The <see cref="UIEnum"/> that its button leads to.</summary>
    public int[] JumpID = [];
}
