namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards side by side, without their names.</summary>
/// <param name="start">Where the first one stands.</param>
/// <param name="direction">1 to the right, -1 to the left.</param>
internal sealed class RewardStrip(SortRwdByHorizontal row, Vector2 start, float scale, float spacing, int direction = 1)
{
    private const string Pattern = "Item/BoxRewardItem";

    private readonly List<BoxRewardItem> cells = [];

    /// <summary>Off where nobody could read them.</summary>
    public bool HasCounts { get; init; } = true;

    /// <param name="pairs">Item and count, in turn.</param>
    public void Show(int[] pairs, bool isTaken = false)
    {
        var rewards = ItemDropHelper.OnlyKnown(ItemDropHelper.TwoValue2Item(pairs));
        if (cells.Count < rewards.Length && AssetLoader.Instance.LoadPrefab(Pattern) is { } pattern)
            Extend(pattern, rewards.Length);
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].gameObject.SetActive(i < rewards.Length);
            if (i >= rewards.Length)
                continue;
            cells[i].SetData(rewards[i], showName: false);
            cells[i].SetNumTxtVisible(HasCounts);
            cells[i].SetItemObtain(isTaken);
        }
    }

    private void Extend(SceneObject pattern, int count)
    {
        while (cells.Count < count)
        {
            cells.Add(new BoxRewardItem());
            cells[^1].Instantiate(pattern, row.Transform);
        }

        row.Init(start, new Vector3(scale), spacing);
        row.StartLayout(direction);
    }
}
