/*
 * Drags the ship at a steady pace to the middle of one field at a time, and asks MazePathfinder
 * for the next once that middle is within one step.
 */
using Proj_pavik;

namespace Pavik.Players;

/// <summary>Flies through mazes from field to field, and waits in front of closed doors.</summary>
public sealed class MazePilot(DelayedVision eyes) : Pilot(eyes)
{
    private const float FramesPerSecond = 60;

    private (int Row, int Column)? currentField;

    protected override Vector2 ChooseFingerMovement(Vector2 ship, List<SeenObject> sights)
    {
        if (StageDataManager.PlayerTrans!.GetComponent<ShipControl_Maze>() is not { MazeStart: true }
            || Stage_EnemyControl.GetAllEnemyTeamControl() is not [.., var team] || team.GetComponentInChildren<MazeRows>() is not { } board)
        {
            currentField = null;
            return Vector2.Zero;
        }

        var at = currentField ??= MazePathfinder.GetStartField(board);
        // A field takes 0.2 seconds or 12 frames, so a step is a twelfth of a cell.
        var step = board.CellSize / MazePathfinder.SecondsPerField / FramesPerSecond;
        var way = GetFieldPosition(at, board) - ship;
        if (way.Length() > step)
            return Vector2.Normalize(way) * step;
        // Before a closed door this stays the same field, so the search repeats each frame.
        currentField = new MazePathfinder(board).FindNextField(at)?.Next;
        return way;
    }

    private static Vector2 GetFieldPosition((int Row, int Column) field, MazeRows board)
    {
        // Of 5 columns, column 0 lies 2 cells left of the middle.
        var middleColumn = (board.Plan[0].Length - 1) / 2f;
        var middleRow = (board.Plan.Length - 1) / 2f;
        return board.Transform.Position.AsVector2() + new Vector2(field.Column - middleColumn, middleRow - field.Row) * board.CellSize;
    }
}
