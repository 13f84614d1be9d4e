namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards that a window shows, a cell for each.</summary>
/// <param name="content">The outlet below which the cells stand.</param>
internal sealed class RewardCells(UIObject window, string content, List<UserTempPackage> rewards)
{
    /// <summary>How long cells count up. Until then no button comes under a finger that taps twice.</summary>
    public const float CountSeconds = 0.4f;

    private readonly List<BoxRewardItem> cells = [];
    private readonly List<int> counts = [];
    private readonly SceneObject pattern = window.Get("BoxRewardItem");
    private readonly Transform parent = window.Get(content).Transform;

    public int Count => cells.Count;

    /// <summary>Whether cells tell the names of their rewards.</summary>
    public bool HasNames { get; set; } = true;

    public BoxRewardItem this[int place] => cells[place];

    /// <summary>Cells show what their rewards are now; those of new rewards are hidden until they are revealed.</summary>
    /// <returns>The first new one.</returns>
    public int Update()
    {
        var known = cells.Count;
        foreach (var (i, reward) in rewards.Where(static reward => reward.mItemNum > 0).Index())
        {
            if (i == cells.Count)
            {
                cells.Add(new BoxRewardItem());
                cells[i].Instantiate(pattern, parent);
                cells[i].HideMySelf();
                counts.Add(reward.mItemNum);
            }

            cells[i].SetData(reward, HasNames);
            if (i < known && cells[i].ItemType != STRItemType.ChangeToEquipment)
                cells[i].ShowItemRare();
            if (counts[i] < reward.mItemNum)
                CountUp(i, reward.mItemNum);
        }

        return known;
    }

    public void Reveal(int place) => cells[place].ShowMySelf();

    /// <summary>Begins anew, for other rewards.</summary>
    public void Clear()
    {
        cells.Dispose();
        counts.Clear();
    }

    /// <summary>Has everything come twice.</summary>
    /// <inheritdoc cref="Update"/>
    public int Double()
    {
        TempDataManager.Instance.MultiTempPackage(2);
        return Update();
    }

    private void CountUp(int place, int to)
    {
        var (cell, from) = (cells[place], counts[place]);
        counts[place] = to;
        Tween.Between(from, to, CountSeconds, number => cell.SetNumText($"x{Utils_String.GetNumber(number)}")).EndWith(parent).Unscaled();
    }
}
