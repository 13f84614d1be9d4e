namespace Proj_pavik.UI.MainMenu;

/// <summary>The window after a lost battle. Its argument is the list of the rewards (List&lt;UserTempPackage&gt;).</summary>
public sealed class DefeatUI : BaseUI
{
    private const int Columns = 5;
    private const int MostInView = 10;
    private const int RowHeight = 250;
    private const int Margins = 24;
    private const int RowsInView = MostInView / Columns;

    private RewardCells cells = null!;
    private GrowthWays growth = null!;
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
        twice.SetShown(hasRewards && !VideoGifts.AreFree);
        TellFallen();
        Reveal(hasRewards && StageConstData.RewardRate == 1 && VideoGifts.TryTake(StageConstData.ADID_Defeat) ? Double() : cells.Update());
    }

    protected override void InitializeComponent()
    {
        cells = new RewardCells(this, "ScrollView", GetArg<List<UserTempPackage>>(0) ?? []);
        growth = new GrowthWays(this);
        twice = Get<BtnVideo>("btnDouble");
        claim = Get("btnlingqu");
    }

    protected override void Awake()
    {
        twice.newAddVideoPlayCallBack(OnDoubleVideoResult);
        twice.ResetVideoBtnData(StageConstData.ADID_Defeat);
        Get<Button>("btnlingqu").AddClick(OnClaimClick);
        Get<Button>("btnConfirm").AddClick(OnClaimClick);
        growth.Show(OnClaimClick);
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: true);
        StageConstData.TimeScale = 1;
        StageConstData.AutoBattle = false;
    }

    private void TellFallen()
    {
        var counts = StageConstData.Rules.CountsFallen;
        Get("ComfortWords").SetActive(!counts);
        Get("Txt_Fallen").SetActive(counts);
        if (counts)
            Get<Text>("Txt_Fallen").Content = LangText.GetFormat("Defeat_Fallen", StageConstData.KillEnemyCount);
    }

    private void Reveal(int first)
    {
        var view = Get<ScrollView>("ScrollView");
        view.Enabled = cells.Count > MostInView;
        var rows = (cells.Count + Columns - 1) / Columns;
        view.GetComponent<LayoutElement>()!.PreferredHeight = (Math.Min(rows, RowsInView) * RowHeight) + Margins;
        for (var i = first; i < cells.Count; i++)
            cells.Reveal(i);
        growth.ShowShip();
    }

    private async void OnDoubleVideoResult(bool isWatched)
    {
        if (!isWatched || m_isDispose || settleSent)
            return;
        Reveal(Double());
        twice.SetShown(false);
        claim.SetActive(false);
        await Wait.RealSeconds(RewardCells.CountSeconds);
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
