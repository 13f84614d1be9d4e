namespace Proj_pavik.UI.MainMenu;

/// <summary>The window after a lost battle. Its argument is the list of the rewards (List&lt;UserTempPackage&gt;).</summary>
public sealed class DefeatUI : BaseUI
{
    private const int Columns = 5;
    private const int MaxVisibleRewards = 10;
    private const int RowHeight = 250;
    private const int RewardListMargins = 24;
    private const int MaxVisibleRows = MaxVisibleRewards / Columns;

    private RewardCells cells = null!;
    private UpgradeSuggestions upgradeSuggestions = null!;
    private BtnVideo twice = null!;
    private SceneObject claim = null!;
    private bool settleSent;

    public override void Refresh()
    {
        if (GetArg<List<UserTempPackage>>(0) is not { } rewards)
            return;
        var hasRewards = rewards.Count > 0;
        claim.SetActive(hasRewards);
        Get("btnConfirm").SetActive(!hasRewards);
        Get("TipGo").SetActive(hasRewards);
        Get("Comfort").SetActive(!hasRewards);
        twice.SetVisible(hasRewards && !VideoGifts.HasFreeGifts);
        ShowKillCount();
        RevealRewards(hasRewards && StageConstData.RewardRate == 1 && VideoGifts.TryTakeWithoutVideo(StageConstData.ADID_Defeat) ? Double() : cells.Update());
    }

    protected override void InitializeComponent()
    {
        cells = new RewardCells(this, "ScrollView", GetArg<List<UserTempPackage>>(0) ?? []);
        upgradeSuggestions = new UpgradeSuggestions(this);
        twice = Get<BtnVideo>("btnDouble");
        claim = Get("btnlingqu");
    }

    protected override void Awake()
    {
        twice.newAddVideoPlayCallBack(OnDoubleVideoResult);
        twice.ResetVideoBtnData(StageConstData.ADID_Defeat);
        Get<Button>("btnlingqu").AddClick(OnClaimClick);
        Get<Button>("btnConfirm").AddClick(OnClaimClick);
        upgradeSuggestions.Show(OnClaimClick);
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: true);
        StageConstData.TimeScale = 1;
        StageConstData.AutoBattle = false;
    }

    private void ShowKillCount()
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
        view.Enabled = cells.Count > MaxVisibleRewards;
        var rows = (cells.Count + Columns - 1) / Columns;
        view.GetComponent<LayoutElement>()!.PreferredHeight = (Math.Min(rows, MaxVisibleRows) * RowHeight) + RewardListMargins;
        for (var i = first; i < cells.Count; i++)
            cells.RevealCell(i);
        upgradeSuggestions.ShowShip();
    }

    private async void OnDoubleVideoResult(bool isWatched)
    {
        if (!isWatched || m_isDispose || settleSent)
            return;
        RevealRewards(Double());
        twice.SetVisible(false);
        claim.SetActive(false);
        await Wait.RealSeconds(RewardCells.CountUpSeconds);
        if (!m_isDispose)
            claim.SetActive(true);
    }

    private int Double()
    {
        StageConstData.RewardRate = 2;
        return cells.Double();
    }

    private void OnClaimClick()
    {
        settleSent = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
