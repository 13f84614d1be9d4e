/*
 * Fills a row from a pair of level and ranking data. OnCreate must have stored the provider before
 * OnRenderer reads from it. OnRenderer keeps the level's reward in rewardConfig, which the
 * button's handler reads only at the click, so the handler claims for the level that the row shows
 * by then.
 */
using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A special level of the ladder with the player who reached it first, and the reward that all players get for this.</summary>
public sealed class NIImpactItem : DynamicBaseItem
{
    private const int LockedState = 0;
    private const int ClaimableState = 1;

    private readonly RankInfoItem playerInfoView = new();
    private readonly BoxRewardItem rewardCell = new();
    private DynamicListProvider<KeyValuePair<int, QueryRankData>> provider = null!;
    private NIRankReward? rewardConfig;

    private static NewInfinityControl NewInfinityControl => NewInfinityControl.I;

    public override void OnCreate(IDynamicListProvider provider) => this.provider = (DynamicListProvider<KeyValuePair<int, QueryRankData>>)provider;

    public override void OnRenderer(int index)
    {
        var (level, board) = provider.GetData(index);
        rewardConfig = NewInfinityControl.GetRankReward(level);
        if (rewardConfig is null)
        {
            Utils_Log.LogActivity($"{level}的奖励不存在");
            return;
        }

        Get<Text>("Txt_Title").Content = LangText.GetFormat("ImpactRankPass", rewardConfig.targetLv);
        // Only the first reward is shown, even if the level has several.
        if (TempDataManager.SplitRewards(rewardConfig.Rewards) is [var first, ..])
            rewardCell.SetData(first, showName: false);
        // If nobody is on the board yet, best is null and the view gets null for both avatar and
        // name.
        var best = board.rankList.FirstOrDefault()?.detail;
        playerInfoView.SetData(best?.avatar, best?.name);
        RefreshItem(NewInfinityControl.GetImpactRankRewardState(rewardConfig.id));
    }

    protected override void InitializeComponent()
    {
        playerInfoView.InstantiateNoNewItem(Get("RankInfoItem"));
        rewardCell.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("Btn_Obtain").Clicked.AddRemoveListener(() => NewInfinityControl.ObtainImpactRankReward(rewardConfig));
    }

    private void RefreshItem(int state)
    {
        Get("Btn_Obtain").SetActive(state == ClaimableState);
        Get("Txt_State").SetActive(state != ClaimableState);
        // State 0 gives "weijiesuo", and any other state "yilingqu". State 1 sets that key too,
        // but the text is hidden then.
        Get<LocalisedText>("Txt_State").Key = state == LockedState ? "weijiesuo" : "yilingqu";
    }
}
