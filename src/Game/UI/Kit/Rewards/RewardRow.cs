namespace Proj_pavik.UI.MainMenu;

/// <summary>Rewards side by side, without their names.</summary>
internal static class RewardRow
{
    /// <param name="isTaken">Ticks them off.</param>
    public static void Show(this Cells<BoxRewardItem> cells, IReadOnlyList<UserItemData> rewards, bool isTaken = false)
        => cells.Show(ItemDropHelper.OnlyKnown(rewards), (cell, reward) =>
        {
            cell.SetData(reward, showName: false);
            cell.SetItemObtain(isTaken);
        });
}
