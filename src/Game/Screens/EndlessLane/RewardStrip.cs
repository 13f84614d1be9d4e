namespace Proj_pavik.UI.MainMenu;

/// <summary>A row of rewards without their names. It begins at a fixed position.</summary>
/// <param name="start">The position of the first reward.</param>
/// <param name="direction">1 if the row goes to the right, -1 if it goes to the left.</param>
internal sealed class RewardStrip(SortRwdByHorizontal place, Vector2 start, float scale, float spacing, int direction = 1)
{
    private const string CellTemplatePath = "Item/BoxRewardItem";

    private Cells<BoxRewardItem>? cells;
    private int laidOutRewardCount;

    /// <summary>Whether the counts of the rewards are shown. False if they would be too small to read.</summary>
    public bool ShowsCounts { get; init; } = true;

    /// <param name="pairs">The ids and counts of the items, in turn.</param>
    public void Show(int[] pairs, bool isTaken = false)
    {
        if (cells is null && AssetLoader.Instance.LoadPrefab(CellTemplatePath) is { } pattern)
            cells = new Cells<BoxRewardItem>(place.SceneObject, pattern);
        if (cells is null)
            return;
        var rewards = ItemDropHelper.FilterKnownItems(ItemDropHelper.TwoValue2Item(pairs));
        cells.Show(rewards, isTaken);
        if (!ShowsCounts)
            foreach (var cell in cells)
                cell.SetNumTxtVisible(false);
        if (rewards.Length <= laidOutRewardCount)
            return;
        laidOutRewardCount = rewards.Length;
        place.Init(start, new Vector3(scale), spacing);
        place.StartLayout(direction);
    }
}
