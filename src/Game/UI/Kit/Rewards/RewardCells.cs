namespace Proj_pavik.UI.MainMenu;

/// <summary>The cells in which a window shows rewards, one cell for each reward.</summary>
/// <param name="list">The name of the list in the window's template.</param>
/// <param name="pattern">The name of the cell in the template that is copied, if the list has no cell of its own.</param>
internal sealed class RewardCells(UIObject window, string list, IEnumerable<UserTempPackage> rewards, string? pattern = null)
{
    /// <summary>How long the numbers in the cells count up. Buttons should appear only after that, otherwise a double tap can press one.</summary>
    public const float CountUpSeconds = 0.4f;

    private readonly Cells<BoxRewardItem> cells = window.Cells<BoxRewardItem>(list, pattern);
    private readonly List<int> displayedCounts = [];

    public int Count => cells.Count;

    /// <summary>Whether the cells show the names of their rewards.</summary>
    public bool ShowsNames { get; set; } = true;

    public BoxRewardItem this[int place] => cells[place];

    /// <summary>Updates the cells. Cells for new rewards are hidden until they are revealed.</summary>
    /// <returns>The index of the first new reward.</returns>
    public int UpdateCells()
    {
        var known = displayedCounts.Count;
        var next = 0;
        cells.Show(rewards.Where(static reward => reward.mItemNum > 0), (cell, reward) =>
        {
            var place = next++;
            if (place == displayedCounts.Count)
            {
                cell.HideMySelf();
                displayedCounts.Add(reward.mItemNum);
            }

            cell.SetData(reward, ShowsNames);
            if (place < known && cell.ItemType != STRItemType.ChangeToEquipment)
                cell.ShowItemRare();
            if (displayedCounts[place] < reward.mItemNum)
                CountUp(place, reward.mItemNum);
        });
        return known;
    }

    public void RevealCell(int place) => cells[place].ShowMySelf();

    /// <summary>Marks the cell of this reward, and no other.</summary>
    public void MarkReward(UserTempPackage? reward)
    {
        for (var i = 0; i < cells.Count; i++)
            cells[i].IsChosen = cells[i].TempPackage == reward;
    }

    /// <summary>Clears the cells, so that other rewards can be shown.</summary>
    public void Clear()
    {
        cells.Clear();
        displayedCounts.Clear();
    }

    /// <summary>Doubles all rewards, and updates the cells.</summary>
    /// <inheritdoc cref="UpdateCells"/>
    public int DoubleRewards()
    {
        TempDataManager.Instance.MultiTempPackage(rewards, 2);
        return UpdateCells();
    }

    private void CountUp(int place, int to)
    {
        var cell = cells[place];
        var from = displayedCounts[place];
        displayedCounts[place] = to;
        Tween.Between(from, to, CountUpSeconds, number => cell.SetNumText($"x{Utils_String.GetNumber(number)}"))
            .EndWhenDestroyed(cell.transform)
            .UseUnscaledTime();
    }
}
