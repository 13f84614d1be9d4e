using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the rewards of a battle in rows of five. They appear one after another, and the rows scroll along.</summary>
/// <param name="mostAtRest">With more rewards than this, the player can scroll the rows.</param>
internal sealed class RewardRevealer(ScrollView view, RewardCells cells, int mostAtRest = RewardRevealer.MaxVisibleCells)
{
    private const int MaxVisibleCells = 10;
    private const int ColumnCount = 5;
    private const int RowHeight = 205;
    private const float RevealIntervalSeconds = 0.15f;

    /// <summary>Lets the rewards appear one after another; ends when all are visible.</summary>
    /// <param name="first">The first reward that has to appear; those before it are already visible.</param>
    public IEnumerator RevealRewards(int first)
    {
        var rows = view.Content!;
        view.Enabled = cells.Count > mostAtRest;
        for (var i = first; i < cells.Count; i++)
        {
            if (i > first)
                yield return Wait.RealSeconds(RevealIntervalSeconds);
            if (i >= MaxVisibleCells && i % ColumnCount == 0)
                rows.AnchoredPosition += new Vector2(0, RowHeight);
            cells.RevealCell(i);
        }
    }
}
