/*
 * Shows the rewards of a lost battle, or words of comfort if there are none, and settles the
 * battle when the player leaves. Refresh chooses the layout and either fills the cells or doubles
 * the rewards at once. Otherwise the video button can double them later through
 * OnDoubleVideoResult. Both buttons and the upgrade suggestions leave through OnClaimClick.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window after a lost battle. Its argument is the list of the rewards (List&lt;UserTempPackage&gt;).</summary>
public sealed class DefeatUI : BaseUI
{
    private const int ColumnCount = 5;
    private const int MaxVisibleRewards = 10;
    private const int RowHeight = 250;
    private const int RewardListMargins = 24;
    private const int MaxVisibleRows = MaxVisibleRewards / ColumnCount;

    private RewardCells rewardCells = null!;
    private UpgradeSuggestionsView upgradeSuggestionsView = null!;
    private BtnVideo videoButton = null!;
    private SceneObject claimButton = null!;
    private bool areRewardsClaimed;

    public override void Refresh()
    {
        if (GetArg<List<UserTempPackage>>(0) is not { } rewards)
            return;
        var hasRewards = rewards.Count > 0;
        claimButton.SetActive(hasRewards);
        Get("btnConfirm").SetActive(!hasRewards);
        Get("TipGo").SetActive(hasRewards);
        Get("Comfort").SetActive(!hasRewards);
        videoButton.UpdateVisibility(hasRewards && !VideoGifts.CanSkipVideos);
        ShowKillCountOrComfort();
        // The order matters: TryClaimWithoutVideo is reached only if there are rewards that
        // haven't been doubled, so a claim isn't tried for nothing.
        var isDoubled = hasRewards && StageConstData.RewardRate == 1 && VideoGifts.TryClaimWithoutVideo(StageConstData.ADID_Defeat);
        // Both calls return the index of the first cell to reveal.
        RevealRewards(isDoubled ? DoubleRewards() : rewardCells.UpdateCells());
    }

    protected override void InitializeComponent()
    {
        rewardCells = new RewardCells(this, "ScrollView", GetArg<List<UserTempPackage>>(0) ?? []);
        upgradeSuggestionsView = new UpgradeSuggestionsView(this);
        videoButton = Get<BtnVideo>("btnDouble");
        claimButton = Get("btnlingqu");
    }

    protected override void Awake()
    {
        videoButton.newAddVideoPlayCallBack(OnDoubleVideoResult);
        videoButton.ResetVideoBtnData(StageConstData.ADID_Defeat);
        Get<Button>("btnlingqu").AddClick(OnClaimClick);
        Get<Button>("btnConfirm").AddClick(OnClaimClick);
        upgradeSuggestionsView.Show(OnClaimClick);
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: true);
        StageConstData.TimeScale = 1;
        StageConstData.AutoBattle = false;
    }

    private void ShowKillCountOrComfort()
    {
        var counts = StageConstData.Rules.ShowsKillCount;
        Get("ComfortWords").SetActive(!counts);
        Get("Txt_Fallen").SetActive(counts);
        if (counts)
            Get<Text>("Txt_Fallen").Content = LangText.GetFormat("Defeat_Fallen", StageConstData.KillEnemyCount);
    }

    private void RevealRewards(int first)
    {
        var view = Get<ScrollView>("ScrollView");
        view.Enabled = rewardCells.Count > MaxVisibleRewards;
        // Rounds up to whole rows: 6 rewards give (6 + 4) / 5 = 2.
        var rows = (rewardCells.Count + ColumnCount - 1) / ColumnCount;
        // The height stops growing at two rows, 2 * 250 + 24 = 524; from 11 rewards on, the list
        // scrolls instead.
        view.GetComponent<LayoutElement>()!.PreferredHeight = (Math.Min(rows, MaxVisibleRows) * RowHeight) + RewardListMargins;
        for (var i = first; i < rewardCells.Count; i++)
            rewardCells.RevealCell(i);
        upgradeSuggestionsView.ShowShip();
    }

    private async void OnDoubleVideoResult(bool isWatched)
    {
        // The result can come after the window is gone or the rewards are claimed, and then it
        // must change nothing.
        if (!isWatched || m_isDispose || areRewardsClaimed)
            return;
        RevealRewards(DoubleRewards());
        videoButton.UpdateVisibility(false);
        // Claiming is held back for the length of the count-up. The window may be disposed during
        // the wait, hence the second check below.
        claimButton.SetActive(false);
        await Wait.RealSeconds(RewardCells.CountUpSeconds);
        if (!m_isDispose)
            claimButton.SetActive(true);
    }

    private int DoubleRewards()
    {
        // A rate of 2 also stops a later Refresh from doubling again.
        StageConstData.RewardRate = 2;
        return rewardCells.DoubleRewards();
    }

    private void OnClaimClick()
    {
        // Set before the battle is settled, so that a video result arriving afterwards is ignored.
        areRewardsClaimed = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
