namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards side by side, without their names, from a fixed place on.</summary>
/// <param name="start">Where the first one stands.</param>
/// <param name="direction">1 to the right, -1 to the left.</param>
internal sealed class RewardStrip(SortRwdByHorizontal place, Vector2 start, float scale, float spacing, int direction = 1)
{
    private const string Pattern = "Item/BoxRewardItem";

    private Cells<BoxRewardItem>? cells;
    private int most;

    /// <summary>Off where nobody could read them.</summary>
    public bool HasCounts { get; init; } = true;

    /// <param name="pairs">Item and count, in turn.</param>
    public void Show(int[] pairs, bool isTaken = false)
    {
        if (cells is null && AssetLoader.Instance.LoadPrefab(Pattern) is { } pattern)
            cells = new Cells<BoxRewardItem>(place.SceneObject, pattern);
        if (cells is null)
            return;
        var rewards = ItemDropHelper.OnlyKnown(ItemDropHelper.TwoValue2Item(pairs));
        cells.Show(rewards, isTaken);
        if (!HasCounts)
            foreach (var cell in cells)
                cell.SetNumTxtVisible(false);
        if (rewards.Length <= most)
            return;
        most = rewards.Length;
        place.Init(start, new Vector3(scale), spacing);
        place.StartLayout(direction);
    }
}
