using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's leaderboard, with a row for each player. Opened with the number of a page and the place to scroll to.</summary>
public sealed class NewInfinityRankListUI : UIOrderBase
{
    // After a page was added at the top, the list scrolls to this row, so that the player still sees the places from before.
    private const int PreviousTopRowIndex = 21;

    private readonly LeaderboardListProvider places = new();
    private readonly HashSet<int> loading = [];

    public NewInfinityRankListUI() => (Weight, UINode) = (60, EUINode.UIPopup);

    /// <summary>Requests all loaded pages again, because a new week may have begun while another window was open.</summary>
    public override void OnWakeup() => LeaderboardPageLoader.Request([.. places.Pages]);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("Img_Bg").AddClick(CloseSelf);
        Get<DynamicList>("dynamicList").InitRendererList<NewInfinityRankListItem, RankStruct>(places);
        places.PageRequested = RequestRankData;
        Listen(MyGlobalEventType.RefreshRankData, _ => places.UpdatePages(NewInfinityControl.I.GetRankDataList));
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
            places.CenteredWithIndex(PreviousTopRowIndex, 0);
    }

    private void RequestRankData(int page)
    {
        if (loading.Add(page))
            Run(Load(page));
    }

    private IEnumerator Load(int page)
    {
        // Waits a frame, because the list asks for pages while it is still being filled.
        yield return null;
        LeaderboardPageLoader.Request(page);
        yield return LeaderboardPageLoader.Await(page);
        loading.Remove(page);
        SetItems(page);
    }
}
