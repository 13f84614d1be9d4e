namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows rewards side by side, without their names.</summary>
internal static class RewardRowExtensions
{
    /// <param name="isTaken">Whether the rewards are marked as taken.</param>
    public static void Show(this Cells<BoxRewardItem> cells, IReadOnlyList<UserItemData> rewards, bool isTaken = false)
        => cells.Show(ItemDropHelper.FilterKnownItems(rewards), (cell, reward) =>
        {
            cell.SetData(reward, showName: false);
            cell.SetItemObtain(isTaken);
        });
}
