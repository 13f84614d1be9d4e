namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards at the end of a battle, a cell for each.</summary>
internal sealed class RewardCells(UIObject window, List<UserTempPackage> rewards)
{
    /// <summary>How long cells count up. Until then no button comes under a finger that taps twice.</summary>
    public const float CountSeconds = 0.4f;

    private readonly List<BoxRewardItem> cells = [];
    private readonly List<int> counts = [];
    private readonly SceneObject pattern = window.Get("BoxRewardItem");
    private readonly Transform content = window.Get("Content").Transform;

    public int Count => cells.Count;

    /// <summary>Cells show what their rewards are now; those of new rewards are hidden until they are revealed.</summary>
    /// <returns>The first new one.</returns>
    public int Update()
    {
        var known = cells.Count;
        for (var i = 0; i < rewards.Count; i++)
        {
            if (i == cells.Count)
            {
                cells.Add(new BoxRewardItem());
                cells[i].Instantiate(pattern, content);
                cells[i].HideMySelf();
                counts.Add(rewards[i].mItemNum);
            }

            cells[i].SetData(rewards[i], showName: true);
            if (i < known && cells[i].ItemType != STRItemType.ChangeToEquipment)
                cells[i].ShowItemRare();
            if (counts[i] < rewards[i].mItemNum)
                CountUp(i);
        }

        return known;
    }

    public void Reveal(int place) => cells[place].ShowMySelf();

    /// <summary>Has everything come twice.</summary>
    /// <inheritdoc cref="Update"/>
    public int Double()
    {
        StageConstData.RewardRate = 2;
        TempDataManager.Instance.MultiTempPackage(2);
        return Update();
    }

    private void CountUp(int place)
    {
        var (cell, from, to) = (cells[place], counts[place], rewards[place].mItemNum);
        counts[place] = to;
        Tween.Between(from, to, CountSeconds, number => cell.SetNumText($"x{Utils_String.GetNumber(number)}")).EndWith(content).Unscaled();
    }
}
