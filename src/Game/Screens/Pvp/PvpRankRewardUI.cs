/*
 * Fills one cell for each row of PvpRankRewardDictionary when the window awakes, through the
 * overload of PvpRewardItem.SetData that takes a PvpRankReward; either button closes the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the rewards for a win in each rank.</summary>
public sealed class PvpRankRewardUI : UIOrderBase
{
    public PvpRankRewardUI() => Weight = 80;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Cells<PvpRewardItem>("rewardContent").Show(PvpRankRewardDictionary.GetParamList(), static (cell, rank) => cell.SetData(rank));
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
