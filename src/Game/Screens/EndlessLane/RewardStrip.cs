namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards side by side, without their names, from a fixed place on.</summary>
/// <param name="start">Where the first one stands.</param>
/// <param name="direction">1 to the right, -1 to the left.</param>
internal sealed class RewardStrip(SortRwdByHorizontal place, Vector2 start, float scale, float spacing, int direction = 1)
{
    private const string Pattern = "Item/BoxRewardItem";

    private RewardRow? row;
    private int most;

    /// <summary>Off where nobody could read them.</summary>
    public bool HasCounts { get; init; } = true;

    /// <param name="pairs">Item and count, in turn.</param>
    public void Show(int[] pairs, bool isTaken = false)
    {
        if (row is null)
        {
            if (AssetLoader.Instance.LoadPrefab(Pattern) is not { } pattern)
                return;
            row = new RewardRow(pattern, place.Transform) { HasCounts = HasCounts };
        }

        var rewards = ItemDropHelper.OnlyKnown(ItemDropHelper.TwoValue2Item(pairs));
        row.Show(rewards, isTaken);
        if (rewards.Length <= most)
            return;
        most = rewards.Length;
        place.Init(start, new Vector3(scale), spacing);
        place.StartLayout(direction);
    }
}
