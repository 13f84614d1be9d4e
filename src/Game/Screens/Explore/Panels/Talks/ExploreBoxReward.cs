namespace Proj_pavik.UI.MainMenu;

/// <summary>A find, larger than rewards are elsewhere.</summary>
public sealed class ExploreBoxReward : Component
{
    /// <summary>Its cell.</summary>
    public SceneObject BoxRewardItem = null!;

    private BoxRewardItem? cell;

    public void SetData(UserItemData item)
    {
        if (cell is null)
        {
            cell = new BoxRewardItem();
            cell.InstantiateNoNewItem(BoxRewardItem);
        }

        cell.SetData(item, showName: false);
    }
}
