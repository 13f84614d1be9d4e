/*
 * Presents the prize for the place in argument 0. The rewards are reserved when the window is
 * constructed, revealed by a routine that Awake starts, and given to the player in CloseSelf,
 * before the base class closes the window.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the player's place in the race and the prize for it, which the player gets when the window closes. Opened with the place.</summary>
public sealed class ShipRaceSettleUI : BaseUI, IUnclaimedRewardsWindow
{
    private const int LastPrizeRank = 3;

    /// <summary>
    /// Reserved under this window's type. CloseSelf has to name the same type to hand them over.
    /// </summary>
    private readonly IEnumerable<UserTempPackage> rewards = TempDataManager.Instance.ReserveFor<ShipRaceSettleUI>();

    public override void CloseSelf()
    {
        TempDataManager.Instance.GiveReserved<ShipRaceSettleUI>(ItemWay.产出_竞赛);
        base.CloseSelf();
    }

    protected override void Awake()
    {
        var place = GetArg<int>(0);
        Get("Go_Win").SetActive(place is > 0 and <= LastPrizeRank);
        Get("GO_Lose").SetActive(place is < 1 or > LastPrizeRank);
        Get<Text>("PlaceText").Content = LangText.GetText($"rank{place}");
        Get<Text>("TipText").Content = LangText.GetText($"rankRewardTip{place}");
        Get<Button>("btnlingqu").AddClick(CloseSelf);
        Run(ShowAndGetRewards());
    }

    private IEnumerator ShowAndGetRewards()
    {
        var cells = new RewardCells(this, "ScrollView", rewards);
        cells.UpdateCells();
        // Hidden until the reveal is over, so that a tap on it can't close the window halfway.
        Get("btnlingqu").SetActive(false);
        yield return new RewardRevealer(Get<ScrollView>("ScrollView"), cells).RevealRewards(first: 0);
        Get("btnlingqu").SetActive(true);
    }
}
