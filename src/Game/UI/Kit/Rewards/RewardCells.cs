namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards that a window shows, a cell for each.</summary>
/// <param name="list">The outlet that is the list.</param>
/// <param name="pattern">The outlet of the cell to copy, if the list has none of its own.</param>
internal sealed class RewardCells(UIObject window, string list, IEnumerable<UserTempPackage> rewards, string? pattern = null)
{
    /// <summary>How long cells count up. Until then no button comes under a finger that taps twice.</summary>
    public const float CountSeconds = 0.4f;

    private readonly Cells<BoxRewardItem> cells = window.Cells<BoxRewardItem>(list, pattern);
    private readonly List<int> counts = [];

    public int Count => cells.Count;

    /// <summary>Whether cells tell the names of their rewards.</summary>
    public bool HasNames { get; set; } = true;

    public BoxRewardItem this[int place] => cells[place];

    /// <summary>Cells show what their rewards are now; those of new rewards are hidden until they are revealed.</summary>
    /// <returns>The first new one.</returns>
    public int Update()
    {
        var known = counts.Count;
        var next = 0;
        cells.Show(rewards.Where(static reward => reward.mItemNum > 0), (cell, reward) =>
        {
            var place = next++;
            if (place == counts.Count)
            {
                cell.HideMySelf();
                counts.Add(reward.mItemNum);
            }

            cell.SetData(reward, HasNames);
            if (place < known && cell.ItemType != STRItemType.ChangeToEquipment)
                cell.ShowItemRare();
            if (counts[place] < reward.mItemNum)
                CountUp(place, reward.mItemNum);
        });
        return known;
    }

    public void Reveal(int place) => cells[place].ShowMySelf();

    /// <summary>Marks the cell of this reward alone.</summary>
    public void Choose(UserTempPackage? reward)
    {
        for (var i = 0; i < cells.Count; i++)
            cells[i].IsChosen = cells[i].TempPackage == reward;
    }

    /// <summary>Begins anew, for other rewards.</summary>
    public void Clear()
    {
        cells.Clear();
        counts.Clear();
    }

    /// <summary>Has everything come twice.</summary>
    /// <inheritdoc cref="Update"/>
    public int Double()
    {
        TempDataManager.Instance.MultiTempPackage(rewards, 2);
        return Update();
    }

    private void CountUp(int place, int to)
    {
        var (cell, from) = (cells[place], counts[place]);
        counts[place] = to;
        Tween.Between(from, to, CountSeconds, number => cell.SetNumText($"x{Utils_String.GetNumber(number)}")).EndWith(cell.transform).Unscaled();
    }
}
