namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the ranks of ranked matches, with the rewards for a season in each.</summary>
public sealed class PvpRuleUI : UIOrderBase
{
    public PvpRuleUI() => Weight = 40;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Cells<PvpRewardItem>("rewardContent").Show(PvpRankConfigDictionary.GetParamList(), static (cell, rank) => cell.SetData(rank));
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
