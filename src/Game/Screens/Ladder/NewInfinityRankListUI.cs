using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The ladder's leaderboard, with a row for each player. Opened with the number of a page and the place to scroll to.</summary>
public sealed class NewInfinityRankListUI : UIOrderBase
{
    // After a page was added at the top, the list scrolls to this row, so that the player still sees the places from before.
    private const int TopRowIndexAfterPageInsert = 21;

    private readonly LeaderboardListProvider leaderboardProvider = new();
    private readonly HashSet<int> loadingPages = [];

    public NewInfinityRankListUI() => (Weight, UINode) = (60, EUINode.UIPopup);

    /// <summary>Requests all loaded pages again, because a new week may have begun while another window was open.</summary>
    public override void OnWakeup() => LeaderboardPageLoader.Request([.. leaderboardProvider.PageIndices]);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("Img_Bg").AddClick(CloseSelf);
        Get<DynamicList>("dynamicList").InitRendererList<NewInfinityRankListItem, RankStruct>(leaderboardProvider);
        leaderboardProvider.PageRequested = RequestRankData;
        Listen(MyGlobalEventType.RefreshRankData, _ => leaderboardProvider.UpdatePages(NewInfinityControl.I.GetRankDataList));
        var page = Math.Max(0, GetArg<int>(0));
        SetItems(page);
        if (leaderboardProvider.datas.Count > 0)
            leaderboardProvider.CenteredWithIndex(GetArg<int>(1) % leaderboardProvider.datas.Count, 0);
        else
            RequestRankData(page);
    }

    private void SetItems(int page)
    {
        if (leaderboardProvider.AddPage(page, NewInfinityControl.I.GetRankDataList(page)))
            leaderboardProvider.CenteredWithIndex(TopRowIndexAfterPageInsert, 0);
    }

    private void RequestRankData(int page)
    {
        if (loadingPages.Add(page))
            Run(LoadPage(page));
    }

    private IEnumerator LoadPage(int page)
    {
        // Waits a frame, because the list asks for pages while it is still being filled.
        yield return null;
        LeaderboardPageLoader.Request(page);
        yield return LeaderboardPageLoader.WaitForPages(page);
        loadingPages.Remove(page);
        SetItems(page);
    }
}
