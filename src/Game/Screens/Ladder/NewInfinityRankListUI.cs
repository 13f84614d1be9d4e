using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's ranking, place by place. Opened with a page of the leaderboard and the place that is looked for.</summary>
public sealed class NewInfinityRankListUI : UIOrderBase
{
    // The first place that was seen before a page came above it.
    private const int FormerTop = 21;

    private readonly LoadedPlaces places = new();
    private readonly HashSet<int> loading = [];

    public NewInfinityRankListUI() => (Weight, UINode) = (60, EUINode.UIPopup);

    /// <summary>Another week may have begun.</summary>
    public override void OnWakeup() => LeaderboardPages.Request([.. places.Pages]);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("Img_Bg").AddClick(CloseSelf);
        Get<DynamicList>("dynamicList").InitRendererList<NewInfinityRankListItem, RankStruct>(places);
        places.PageWanted = RequestRankData;
        Hear(MyGlobalEventType.RefreshRankData, _ => places.Renew(NewInfinityControl.I.GetRankDataList));
        var page = Math.Max(0, GetArg<int>(0));
        SetItems(page);
        if (places.datas.Count > 0)
            places.CenteredWithIndex(GetArg<int>(1) % places.datas.Count, 0);
        else
            RequestRankData(page);
    }

    private void SetItems(int page)
    {
        if (places.Merge(page, NewInfinityControl.I.GetRankDataList(page)))
            places.CenteredWithIndex(FormerTop, 0);
    }

    private void RequestRankData(int page)
    {
        if (loading.Add(page))
            Run(Load(page));
    }

    private IEnumerator Load(int page)
    {
        // The list is still being filled.
        yield return null;
        LeaderboardPages.Request(page);
        yield return LeaderboardPages.Await(page);
        loading.Remove(page);
        SetItems(page);
    }
}
