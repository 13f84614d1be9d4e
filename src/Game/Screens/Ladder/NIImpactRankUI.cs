using System.Collections;
using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows who was the first player on each special level of the ladder.
/// Once somebody has reached such a level, all players can take its reward.
/// </summary>
public sealed class NIImpactRankUI : UIOrderBase
{
    private readonly DynamicListProvider<KeyValuePair<int, QueryRankData>> leaderboardProvider = new();

    public NIImpactRankUI() => (Weight, UINode) = (100, EUINode.UIPopup);

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    public override void OnWakeup() => RefreshUI();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("Img_Bg").AddClick(CloseSelf);
        Get<DynamicList>("dynamicList").InitRendererList<NIImpactItem, KeyValuePair<int, QueryRankData>>(leaderboardProvider);
        RefreshUI();
        Run(LoadImpactRanks());
    }

    private IEnumerator LoadImpactRanks()
    {
        NewInfinityControl.GetRankDatas();
        yield return LeaderboardPageLoader.WaitUntilAnswered(static () => NewInfinityControl.GetQueryState() == NewInfinityControl.NIQueryState.Waiting);
        NewInfinityControl.ResetQueryState();
        RefreshUI();
    }

    private void RefreshUI()
    {
        leaderboardProvider.datas = [.. NewInfinityControl.RankDatas];
        leaderboardProvider.UpdateList();
    }
}
