namespace Proj_pavik.UI.MainMenu;

/// <summary>Calculates the bar below the weekly rewards for wins. It is as long as the row of rewards, and filled as far as the player's wins reach.</summary>
/// <param name="needs">How many wins each reward needs, in ascending order.</param>
internal sealed class WinRewardBarLayout(int[] needs)
{
    private const float CellWidth = 206;
    private const float HalfCellWidth = CellWidth / 2;
    private const float Gap = 16;
    private const float EndMargin = 10;

    public float Width => needs.Length * (CellWidth + Gap) + EndMargin;

    /// <summary>Returns the middle of a reward's cell, measured from the start of the bar.</summary>
    public static float GetRewardPosition(int reward) => HalfCellWidth + (CellWidth + Gap) * reward;

    /// <summary>Returns whether the player has more wins than the last reward needs.</summary>
    public bool HasPassedLastReward(int wins) => needs.Length > 0 && needs[^1] < wins;

    public float GetFillWidth(int wins)
    {
        if (HasPassedLastReward(wins))
            return Width;
        var fill = -Gap;
        var before = 0;
        // The first reward is only half a cell away from the start of the bar.
        var length = HalfCellWidth;
        foreach (var need in needs)
        {
            if (wins < need)
                return fill + length * (wins - before) / (need - before);
            fill += length + Gap;
            before = need;
            length = CellWidth;
        }

        return fill;
    }
}
