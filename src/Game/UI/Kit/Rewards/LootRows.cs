using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The loot of a battle in rows of five. It comes up piece by piece, and the rows move on with it.</summary>
/// <param name="mostAtRest">With more pieces than that the rows can be scrolled.</param>
internal sealed class LootRows(ScrollView view, RewardCells cells, int mostAtRest = LootRows.CellsInView)
{
    private const int CellsInView = 10;
    private const int Columns = 5;
    private const int RowHeight = 205;
    private const float RevealStep = 0.15f;

    /// <summary>Ends when all are there.</summary>
    /// <param name="first">Those before it are there already.</param>
    public IEnumerator Reveal(int first)
    {
        var rows = view.Content!;
        view.Enabled = cells.Count > mostAtRest;
        for (var i = first; i < cells.Count; i++)
        {
            if (i > first)
                yield return Wait.RealSeconds(RevealStep);
            if (i >= CellsInView && i % Columns == 0)
                rows.AnchoredPosition += new Vector2(0, RowHeight);
            cells.Reveal(i);
        }
    }
}
