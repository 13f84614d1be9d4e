namespace Proj_pavik.UI.MainMenu;

/// <summary>The way from one reward to the next, as long as the row of their cells. It is filled up to the wins that there are.</summary>
/// <param name="needs">The wins of each reward, rising.</param>
internal sealed class WinWay(int[] needs)
{
    private const float CellWidth = 206;
    private const float HalfCell = CellWidth / 2;
    private const float Gap = 16;
    private const float End = 10;

    public float Width => needs.Length * (CellWidth + Gap) + End;

    /// <summary>The middle of a reward's cell, from the beginning of the way.</summary>
    public static float PlaceOf(int reward) => HalfCell + (CellWidth + Gap) * reward;

    /// <summary>More has been won than the last reward asks for.</summary>
    public bool IsBehind(int wins) => needs.Length > 0 && needs[^1] < wins;

    public float CountFill(int wins)
    {
        if (IsBehind(wins))
            return Width;
        // The first reward is only half a cell away.
        var (fill, before, length) = (-Gap, 0, HalfCell);
        foreach (var need in needs)
        {
            if (wins < need)
                return fill + length * (wins - before) / (need - before);
            fill += length + Gap;
            (before, length) = (need, CellWidth);
        }

        return fill;
    }
}
