/*
 * Reveals the rewards from the temporary packages one after the other. Awake prepares the cells,
 * turns off their clicks, sizes the scroll area and starts ShowRewards, which lets a trail fly to
 * each cell before revealing it. The button for collecting comes back only when all are shown; it
 * announces the settlement and then closes the window.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the rewards of a match, which fly out of a box one by one. Opened with how the player's score has changed (int) and the mode (int).</summary>
public sealed class PvpSettleRewardUI : UIOrderBase
{
    private const int ColumnCount = 5;
    private const int cellHeight = 195;
    private const int cellGap = 10;
    private const int edgeMargin = 12;
    private const int RowWidth = 880;
    private const float FlightSeconds = 0.3f;
    private const float RevealIntervalSeconds = 0.15f;
    private const float FirstRewardDelaySeconds = 0.2f;

    private RewardCells rewardCells = null!;
    private RectTransform scrollContent = null!;
    /// <summary>
    /// Index of the last cell that fits without scrolling, not a count. The height is cut to an
    /// integer and divided into whole rows: 630 / 205 gives 3 rows, and 3 * 5 - 1 gives 14.
    /// </summary>
    private int visibleCells;

    public PvpSettleRewardUI()
    {
        Weight = 20;
        EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);
    }

    protected override void InitializeComponent()
    {
        rewardCells = new RewardCells(this, "ScrollRewards", TempDataManager.Instance.GetMyTempPackages());
        scrollContent = Get<ScrollView>("ScrollRewards").Content!;
        visibleCells = (int)Get("ScrollRewards").RectTransform.Height / (cellHeight + cellGap) * ColumnCount - 1;
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Obtain").AddClick(OnCollectClick);
        ShowRankBox();
        rewardCells.UpdateCells();
        for (var i = 0; i < rewardCells.Count; i++)
            rewardCells[i].ChangeClick(false);
        CheckScrollEnable();
        Run(ShowRewards(0, rewardCells.Count));
    }

    // Shows the box of the rank that the player had before the match.
    private void ShowRankBox()
    {
        Get("Box_content").SetActive(GetArg<int>(1) != PvpMatchControl.SurvivalMode);
        // The current score already includes the change, so subtracting it gives the score before
        // the match: 1210 after a gain of 30 leads back to 1180.
        if (PvpMatchControl.GetRankConfigByScore(PvpMatchControl.I.GetPvpRankScore() - GetArg<int>(0)) is { } rank)
            Cells<PvpRankBoxItem>("Box_content")
                .Show([rank], static (cell, won) => cell.SetData(RankRewards.GetWinBoxId(won), isObtained: false, won.IconDuanWei));
    }

    private void CheckScrollEnable()
    {
        Get<ScrollView>("ScrollRewards").Enabled = rewardCells.Count >= visibleCells - 1;
        // Adding ColumnCount - 1 rounds up to whole rows: 7 rewards need (7 + 4) / 5 = 2 rows,
        // which makes a height of 2 * 205 + 24 = 434.
        scrollContent.SizeDelta = new Vector2(RowWidth, (cellHeight + cellGap) * ((rewardCells.Count + ColumnCount - 1) / ColumnCount) + 2 * edgeMargin);
    }

    private IEnumerator ShowRewards(int from, int to)
    {
        Get("Btn_Obtain").SetActive(false);
        yield return Wait.RealSeconds(FirstRewardDelaySeconds);
        for (var i = from; i < to; i++)
        {
            // Moves up by one row at the last cell of a row, if more rewards follow. With
            // visibleCells at 14, 20 rewards scroll once, at index 14, and 21 scroll again at
            // index 19. It comes before the flight, so the trail heads for the cell's new place.
            if (i >= visibleCells && (i + 1) % ColumnCount == 0 && i + 1 < to)
                scrollContent.AnchoredPosition += new Vector2(0, cellHeight + cellGap);
            yield return FlyReward(rewardCells[i]);
            rewardCells.RevealCell(i);
            if (rewardCells[i].CheckIsWingman || rewardCells[i].CheckIsPilot)
                rewardCells[i].ShowWingmanObtain();
            yield return Wait.RealSeconds(RevealIntervalSeconds);
            // Holds back the next reward while the window for a new ship is open.
            yield return Wait.Until(static () => !EasyFunction.IsOpenView<GetShipUI>());
        }

        Get("Btn_Obtain").SetActive(true);
    }

    private IEnumerator FlyReward(BoxRewardItem reward)
    {
        var trail = Get("pavik_eff_tuowei");
        var start = Get("Content_tuowei").Transform.Position;
        trail.GetComponent<Image>()!.Color = ColorConst.GetColorByRare(reward.GetItemRare());
        trail.SetActive(true);
        // Uses unscaled time, so the flight doesn't depend on the game's time scale.
        for (var time = 0f; time < FlightSeconds; time += Time.UnscaledDelta)
        {
            trail.Transform.Position = Vector3.Lerp(start, reward.transform.Position, time / FlightSeconds);
            yield return null;
        }

        trail.SetActive(false);
    }

    private void OnCollectClick()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
