using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A special level of the ladder with the player who reached it first, and the reward that all players get for this.</summary>
public sealed class NIImpactItem : DynamicBaseItem
{
    private const int LockedState = 0;
    private const int ClaimableState = 1;

    private readonly RankInfoItem playerInfo = new();
    private readonly BoxRewardItem reward = new();
    private DynamicListProvider<KeyValuePair<int, QueryRankData>> provider = null!;
    private NIRankReward? row;

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    public override void OnCreate(IDynamicListProvider provider) => this.provider = (DynamicListProvider<KeyValuePair<int, QueryRankData>>)provider;

    public override void OnRenderer(int index)
    {
        var (level, board) = provider.GetData(index);
        row = NewInfinity.GetRankReward(level);
        if (row is null)
        {
            Utils_Log.LogActivity($"{level}的奖励不存在");
            return;
        }

        Get<Text>("Txt_Title").Content = LangText.GetFormat("ImpactRankPass", row.targetLv);
        if (TempDataManager.SplitRewards(row.Rewards) is [var first, ..])
            reward.SetData(first, showName: false);
        var best = board.rankList.FirstOrDefault()?.detail;
        playerInfo.SetData(best?.avatar, best?.name);
        RefreshItem(NewInfinity.GetImpactRankRewardState(row.id));
    }

    protected override void InitializeComponent()
    {
        playerInfo.InstantiateNoNewItem(Get("RankInfoItem"));
        reward.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("Btn_Obtain").Clicked.AddRemoveListener(() => NewInfinity.ObtainImpactRankReward(row));
    }

    private void RefreshItem(int state)
    {
        Get("Btn_Obtain").SetActive(state == ClaimableState);
        Get("Txt_State").SetActive(state != ClaimableState);
        Get<LocalisedText>("Txt_State").Key = state == LockedState ? "weijiesuo" : "yilingqu";
    }
}
