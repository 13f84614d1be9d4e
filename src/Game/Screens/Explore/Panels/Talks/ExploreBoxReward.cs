namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows an item that the player has found, larger than rewards are shown elsewhere.</summary>
public sealed class ExploreBoxReward : Component
{
    /// <summary>The object of the item's cell.</summary>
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
