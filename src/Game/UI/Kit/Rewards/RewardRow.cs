namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards side by side in a cell that shows one thing after another: their own cells are used again.</summary>
internal sealed class RewardRow(SceneObject template, Transform parent)
{
    private readonly List<BoxRewardItem> cells = [];

    /// <summary>Off where nobody could read them.</summary>
    public bool HasCounts { get; init; } = true;

    /// <param name="isTaken">Ticks them off.</param>
    public void Show(IReadOnlyList<UserItemData> rewards, bool isTaken = false)
    {
        var known = ItemDropHelper.OnlyKnown(rewards);
        while (cells.Count < known.Length)
        {
            cells.Add(new BoxRewardItem());
            cells[^1].Instantiate(template, parent);
        }

        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].gameObject.SetActive(i < known.Length);
            if (i >= known.Length)
                continue;
            cells[i].SetData(known[i], showName: false);
            cells[i].SetItemObtain(isTaken);
            if (!HasCounts)
                cells[i].SetNumTxtVisible(false);
        }
    }

    /// <summary>Darkens them, as what has been won.</summary>
    public void SetMask(bool isMasked) => cells.ForEach(cell => cell.SetMask(isMasked));

    public void Dispose() => cells.Dispose();
}
