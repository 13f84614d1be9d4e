namespace Proj_pavik.UI.MainMenu;

/// <summary>An endless level was won: its loot, a wheel that multiplies it, and then the way on or home.</summary>
public sealed class ChallengeWinUI : BaseUI
{
    private const int Columns = 5;
    private const int MostInView = 10;
    private const int RowHeight = 205;
    private const int Margins = 24;
    private const float RevealStep = 0.15f;
    private const float SecondsToClaim = 1.5f;

    private RewardCells cells = null!;
    private BtnVideo more = null!;
    private VictoryWheel wheel = null!;
    private bool closing;

    private static TempDataManager Loot => TempDataManager.Instance;

    /// <summary>What is still pending is the player's, whichever way he leaves.</summary>
    public override void CloseSelf()
    {
        closing = true;
        base.CloseSelf();
        Loot.ObtainMyTempPackage(new ItemWayInfo(StageConstData.RewardWay, StageConstData.C_Stage?.id ?? 0));
    }

    protected override void InitializeComponent()
    {
        cells = new RewardCells(this, "Content", Loot.GetMyTempPackages());
        more = Get<BtnVideo>("btnDouble");
        wheel = Get<VictoryWheel>("VictoryWheel");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(() => Leave(goOn: false));
        Get<Button>("btn_nextLevel").AddClick(() => Leave(goOn: true));
        Get<Button>("btnlingqu").AddClick(ShowSecondPanel);
        more.newAddVideoPlayCallBack(OnMultiplyResult, wheel.StopWork);
        more.ResetVideoBtnData(StageConstData.ADID_Win);
        Get("Node_2").SetActive(false);
        wheel.StartWork();
        ShowAndGetRewards(cells.Update(), isExtra: false);
    }

    private async void ShowAndGetRewards(int first, bool isExtra)
    {
        Get("btnlingqu").SetActive(false);
        more.SetShown(false);
        CheckScrollEnable();
        for (var i = first; i < cells.Count; i++)
        {
            if (i > first)
                await Wait.RealSeconds(RevealStep);
            if (m_isDispose)
                return;
            cells.Reveal(i);
            if (i >= MostInView && i % Columns == 0)
                Get("Content").RectTransform.AnchoredPosition += new Vector2(0, RowHeight);
        }

        if (isExtra)
        {
            await Wait.RealSeconds(RewardCells.CountSeconds);
            if (!m_isDispose)
                ShowSecondPanel();
            return;
        }

        more.SetShown(true);
        Get("btnlingqu").SetActive(true);
        var claim = Get<Button>("btnlingqu");
        claim.IsInteractable = false;
        await Wait.Seconds(SecondsToClaim);
        if (!m_isDispose)
            claim.IsInteractable = true;
    }

    private void CheckScrollEnable()
    {
        var view = Get<ScrollView>("ScrollView");
        view.Enabled = cells.Count > MostInView;
        view.Content!.Height = ((cells.Count + Columns - 1) / Columns * RowHeight) + Margins;
    }

    private void OnMultiplyResult(bool isWatched)
    {
        var factor = wheel.GetRWconunt();
        if (!isWatched || m_isDispose || closing || StageConstData.RewardRate == 2)
            return;
        Loot.MultiResource(factor);
        StageConstData.RewardRate = 2;
        wheel.SceneObject.SetActive(false);
        ShowAndGetRewards(cells.Update(), isExtra: true);
    }

    private void ShowSecondPanel()
    {
        wheel.StopWork();
        Get("Node_1").SetActive(false);
        Get("Node_2").SetActive(true);
    }

    private void Leave(bool goOn)
    {
        if (closing)
            return;
        closing = true;
        var hasNext = EndlessLevelDictionary.Contain(PlayDataManager.Instance.GetRealCurEndlissLevelID());
        if (!goOn || !hasNext)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, goOn ? UIEnum.EndlessModeInfoUI : UIEnum.EndlessMainUI);
        Model3Control.I.GoNext = goOn && hasNext;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
