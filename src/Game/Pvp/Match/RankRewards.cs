namespace Proj_pavik;

/// <summary>Reads what rows of ranks promise.</summary>
internal static class RankRewards
{
    /// <param name="text">"item_count", joined by ";".</param>
    public static UserItemData[] Read(string text) => ItemDropHelper.ParseToUserItemData(text.Replace(GlobalConst.ItemRewardSplitChar, GlobalConst.MissionRewardValuesSplitChar));

    /// <summary>The item that is the win box of the rank with that score; 0 for none.</summary>
    public static int FindBox(PvpRankConfig? rank) => rank is null ? 0 : Utils_Mathf.StrToInt(rank.SupplyBox.Split(GlobalConst.MissionRewardSplitChar)[0]);
}
