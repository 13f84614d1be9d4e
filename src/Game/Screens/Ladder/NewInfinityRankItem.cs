using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The weekly reward for a place on the ladder's leaderboard, with the player who holds it;
/// or for a range of places, with a button that opens their list.
/// </summary>
public sealed class NewInfinityRankItem : BaseItem
{
    private const int SingleRankCount = 3;

    private readonly RankInfoItem rankHolderView = new();
    private NewInfinityRank tier = null!;

    /// <param name="entry">The player who holds a single place, or null if nobody is known to hold it.</param>
    public void SetData(NewInfinityRank row, RankStruct? entry)
    {
        tier = row;
        var isSingle = row.id <= SingleRankCount;
        Get("Show").SetActive(isSingle);
        Get("Hide").SetActive(!isSingle);
        Cells<BoxRewardItem>("rewards").Show(TempDataManager.SplitRewards(row.Rewards));
        if (!isSingle)
        {
            Get<Text>("text_HideIndex").Content = $"{row.rankRange[0]}-{row.rankRange[1]}";
            return;
        }

        Get<Image>("img_rankTitle").SetSpriteAuto($"Rank{row.id}");
        rankHolderView.SetData(entry?.ext);
    }

    protected override void InitializeComponent() => rankHolderView.InstantiateNoNewItem(Get("RankInfoItem"));

    protected override void Awake() => Get<Button>("btn_showRank").AddClick(() => Run(OpenRankList()));

    // Loads the page with the first of these places and the pages beside it, and then opens the list. If a page is late, the list opens without it.
    private IEnumerator OpenRankList()
    {
        var first = tier.rankRange[0];
        var page = first / NewInfinityControl.PageCount;
        LeaderboardPageLoader.Request(page, page + 1);
        if (page > 0)
        {
            yield return LeaderboardPageLoader.WaitForPages(page, page + 1);
            LeaderboardPageLoader.Request(page - 1);
            yield return LeaderboardPageLoader.WaitForPages(page - 1);
        }

        FerroxEntry.GetModule<UIModule>().Show<NewInfinityRankListUI>(page, first);
    }
}
