using Proj_pavik;

namespace Pavik.Players;

/// <summary>Finds the fastest way through a maze with doors that open and close, for a player who flies carefully.</summary>
/// <param name="later">How many seconds from now the flight begins.</param>
public sealed class MazePathfinder(MazeRows board, float later = 0)
{
    public const float SecondsPerField = 0.2f;

    private const int MaxSteps = 300;

    // The way out is in the first row, and the ship waits in the one below the board.
    private const int FinishRow = 0;

    private static readonly (int Row, int Column)[] NeighbourOffsets = [(-1, 0), (0, -1), (0, 1), (1, 0)];

    /// <summary>The start: the field below the middle of the board.</summary>
    public static (int Row, int Column) GetStartField(MazeRows board) => (board.Plan.Length, board.Plan[0].Length / 2);

    /// <summary>
    /// Finds the next field on the way, and the seconds to the finish; null if no way leads there.
    /// While the ship has to wait for a door, the next field is the present one.
    /// </summary>
    public ((int Row, int Column) Next, float Seconds)? FindNextField((int Row, int Column) start)
    {
        // The ship can wait on any field that it has reached, so only the earliest arrival counts.
        var reached = new Dictionary<(int Row, int Column), ((int Row, int Column) From, int Step)> { [start] = (start, 0) };
        for (var step = 0; step < MaxSteps; step++)
        {
            foreach (var field in reached.Keys.ToList())
            {
                foreach (var (row, column) in NeighbourOffsets)
                {
                    var next = (Row: field.Row + row, Column: field.Column + column);
                    if (!IsFieldFree(next, step) || !reached.TryAdd(next, (field, step)) || next.Row != FinishRow)
                        continue;
                    while (reached[next].From != start)
                        next = reached[next].From;
                    return (reached[next].Step == 0 ? next : start, (step + 1) * SecondsPerField);
                }
            }
        }

        return null;
    }

    private bool IsFieldFree((int Row, int Column) field, int step)
    {
        if (field.Row < FinishRow || field.Row > board.Plan.Length || field.Column < 0 || field.Column >= board.Plan[0].Length)
            return false;
        var kind = board.Plan.ElementAtOrDefault(field.Row)?[field.Column] ?? '.';
        var time = later + step * SecondsPerField;
        return char.IsAsciiDigit(kind) ? board.IsDoorOpen(kind, time) && board.IsDoorOpen(kind, time + SecondsPerField) : kind != '#';
    }
}
