namespace Proj_pavik;

/// <summary>Reads the rewards in the rows of ranks.</summary>
internal static class RankRewards
{
    /// <param name="text">Entries of the form "item_count", with ";" between them.</param>
    public static UserItemData[] ParseRewards(string text)
        => ItemDropHelper.ParseToUserItemData(text.Replace(GlobalConst.ItemRewardSplitChar, GlobalConst.MissionRewardValuesSplitChar));

    /// <summary>Returns the box that a win brings at that rank; 0 for none.</summary>
    public static int GetWinBoxId(PvpRankConfig? rank) => rank is null ? 0 : Utils_Mathf.StrToInt(rank.SupplyBox.Split(GlobalConst.MissionRewardSplitChar)[0]);
}
