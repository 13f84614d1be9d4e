namespace Proj_pavik;

/// <summary>A goal in the event about improving ships (<see cref="ShipUpstarAct"/>).</summary>
public sealed class UpstarActMission : ShipGoal
{
    /// <summary>The <see cref="UIEnum"/> to which the button of the goal leads.</summary>
    public int[] JumpID = [];
}
