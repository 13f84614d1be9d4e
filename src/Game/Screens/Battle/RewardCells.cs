namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards at the end of a battle, a cell for each.</summary>
internal sealed class RewardCells(UIObject window, List<UserTempPackage> rewards)
{
    private readonly List<BoxRewardItem> cells = [];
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
            }

            cells[i].SetData(rewards[i], showName: true);
            if (i < known && cells[i].ItemType != STRItemType.ChangeToEquipment)
                cells[i].ShowItemRare();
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
}
