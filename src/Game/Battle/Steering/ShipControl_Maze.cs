namespace Proj_pavik;

/// <summary>Steers through mazes: walls stop the ship, and so does the start line until the run begins.</summary>
public sealed class ShipControl_Maze : ShipControl
{
    private const float mazeTopY = -55;

    /// <summary>The run has begun.</summary>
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

        // A ship that met a wall does not press on.
        if (WasBlocked)
            TargetPoint = Transform.Position;
    }
}
