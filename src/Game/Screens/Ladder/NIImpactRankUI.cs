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

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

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
        NewInfinity.GetRankDatas();
        yield return LeaderboardPageLoader.WaitUntilAnswered(static () => NewInfinity.GetQueryState() == NewInfinityControl.NIQueryState.Waiting);
        NewInfinity.ResetQueryState();
        RefreshUI();
    }

    private void RefreshUI()
    {
        leaderboardProvider.datas = [.. NewInfinity.RankDatas];
        leaderboardProvider.UpdateList();
    }
}
