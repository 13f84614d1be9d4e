using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>What places of the ladder's ranking earn each week: one of the first three with whoever holds it, or a range, which leads to its part of the list.</summary>
public sealed class NewInfinityRankItem : BaseItem
{
    private const int SinglePlaces = 3;

    private readonly RankInfoItem holder = new();
    private NewInfinityRank tier = null!;

    /// <param name="entry">Who holds a single place, if anybody is known to.</param>
    public void SetData(NewInfinityRank row, RankStruct? entry)
    {
        tier = row;
        var isSingle = row.id <= SinglePlaces;
        Get("Show").SetActive(isSingle);
        Get("Hide").SetActive(!isSingle);
        Cells<BoxRewardItem>("rewards").Show(TempDataManager.SplitRewards(row.Rewards));
        if (!isSingle)
        {
            Get<Text>("text_HideIndex").Content = $"{row.rankRange[0]}-{row.rankRange[1]}";
            return;
        }

        Get<Image>("img_rankTitle").SetSpriteAuto($"Rank{row.id}");
        holder.SetData(entry?.ext);
    }

    protected override void InitializeComponent() => holder.InstantiateNoNewItem(Get("RankInfoItem"));

    protected override void Awake() => Get<Button>("btn_showRank").AddClick(() => Run(ShowRankList()));

    // The list opens once for a press, with whatever has come by then: the page with the first place, and its neighbours.
    private IEnumerator ShowRankList()
    {
        var first = tier.rankRange[0];
        var page = first / NewInfinityControl.PageCount;
        LeaderboardPages.Request(page, page + 1);
        if (page > 0)
        {
            yield return LeaderboardPages.Await(page, page + 1);
            LeaderboardPages.Request(page - 1);
            yield return LeaderboardPages.Await(page - 1);
        }

        FerroxEntry.GetModule<UIModule>().Show<NewInfinityRankListUI>(page, first);
    }
}
