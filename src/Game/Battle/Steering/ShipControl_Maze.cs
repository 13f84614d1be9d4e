namespace Proj_pavik;

/// <summary>Steers through mazes: walls stop the ship, and so does the start line until the run begins.</summary>
public sealed class ShipControl_Maze : ShipControl
{
    private const float mazeTopY = -55;

    /// <summary>Whether the run has begun.</summary>
    public bool MazeStart;

    public ShipControl_Maze()
    {
        MoveStopOffset = 0.1f;
        ShipSize = new Vector2(1.5f, 1.5f);
    }

    protected override void MoveShip()
    {
        if (!MazeStart)
            TargetPoint.Y = Math.Min(TargetPoint.Y, mazeTopY);
        base.MoveShip();

        // When a wall has stopped the ship, the ship gives up its target; otherwise it would go on pushing against the wall.
        if (WasBlocked)
            TargetPoint = Transform.Position;
    }
}
