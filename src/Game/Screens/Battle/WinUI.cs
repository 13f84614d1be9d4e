using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window after a won battle. Its arguments are the rewards (List&lt;UserTempPackage&gt;), the id of the stage (int), and whether the player has won by a sweep, without a battle (bool).</summary>
public sealed class WinUI : BaseUI, IWaitingRewards
{
    private const int MostInView = 6;
    private const float StarSeconds = 0.9f;
    private const float RevealStep = 0.15f;
    private const float StarsStay = 1.8f;
    private const float StarsFade = 0.2f;

    private List<UserTempPackage> rewards = null!;
    private RewardCells cells = null!;
    private BtnVideo more = null!;
    private Button claim = null!;
    private VictoryWheel wheel = null!;
    private bool isSweep;
    private bool offersMore;
    private bool settleSent;

    private static bool HasWheel => StageConstData.Rules.HasWheel;

    private static bool IsMission => StageConstData.Rules.IsMission && !GlobalConstData.CompairBattleStatus(BattleEnum.Home);

    public override void Refresh()
    {
        var isOfMission = isSweep || StageConstData.Rules.IsMission;
        Get<Text>("TipText").Content = LangText.GetText(isOfMission ? "WinTip1" : MissionDictionary.GetParam(GetArg<int>(1))?.name);
        Get<KeyedText>("Title").Key = isOfMission ? "Win_Title" : "Win_Battle";
        Get("TipContent").SetActive(IsMission);
        if (IsMission)
            new StarLines(this).Show(StageDataManager.EvaluateInfos);
        Reveal(cells.Update(), IsMission ? StarSeconds : 0);
    }

    protected override void InitializeComponent()
    {
        rewards = GetArg<List<UserTempPackage>>(0) ?? [];
        isSweep = GetArg<bool>(2);
        cells = new RewardCells(this, "ScrollView", rewards);
        more = Get<BtnVideo>("btnDouble");
        claim = Get<Button>("btnlingqu");
        wheel = Get<VictoryWheel>("VictoryWheel");
    }

    protected override void Awake()
    {
        more.newAddVideoPlayCallBack(OnDoubleVideoResult, wheel.StopWork);
        more.ResetVideoBtnData(StageConstData.ADID_Win);
        claim.AddClick(OnClaimClick);
        Get("BG").SetActive(isSweep);
        if (isSweep)
            AtEnd(static () => PopUpManager.Instance.CheckPageShow());
        Get("ScrollView").GetComponent<TransparencyGroup>()?.Enabled = rewards.Count > 0;
        Get("RankingPart").SetActive(false);
        if (IsMission && StageDataManager.IsNotPass)
            Run(ShowRanking());
        offersMore = rewards.Count > 0 && more.CheckCanShowVideo() && !TryDouble();
        more.SetLangText(HasWheel ? "Win_Stop" : "Win_Twice");
        wheel.SceneObject.SetActive(HasWheel && offersMore);
        wheel.RestUnder(more);
        wheel.StartWork();
        Get("Ship").SetActive(!wheel.SceneObject.ActiveSelf);
        Get<LargeDrawing>("Ship").ShowOwnShip();
        SevenDayLoginControl.I.CheckUIPopUp(GetArg<int>(1));
    }

    // Players who see no videos get the double reward at once. In modes with a wheel, they first have to stop the wheel.
    private static bool TryDouble()
    {
        if (HasWheel || !VideoGifts.TryTake(StageConstData.ADID_Win))
            return false;
        StageConstData.RewardRate = 2;
        TempDataManager.Instance.MultiTempPackage(2);
        return true;
    }

    /// <summary>Shows the leaderboard in place of the stars, because the first win of a mission counts there.</summary>
    private IEnumerator ShowRanking()
    {
        yield return Wait.RealSeconds(StarsStay);
        Get<CanvasGroup>("TipContent").TweenAlpha(0, StarsFade).Ease(Easing.Linear).Unscaled();
        yield return Wait.RealSeconds(StarsFade);
        if (settleSent)
            yield break;
        Get("TipContent").SetActive(false);
        Get("RankingPart").SetActive(true);
        Get<RankList>("RankingPart").SetData();
    }

    /// <summary>Shows one reward after another, and then the buttons.</summary>
    private async void Reveal(int first, float delay = 0)
    {
        claim.SceneObject.SetActive(false);
        more.SetShown(false);
        Get<ScrollView>("ScrollView").Enabled = cells.Count > MostInView;
        if (cells.Count > 0)
            await Wait.RealSeconds(delay);
        for (var i = first; i < cells.Count; i++)
        {
            if (i > first)
                await Wait.RealSeconds(RevealStep);
            if (m_isDispose)
                return;
            cells.Reveal(i);
        }

        if (!m_isDispose)
            ShowButtons();
    }

    private void ShowButtons()
    {
        more.SetShown(offersMore);
        claim.SceneObject.SetActive(!offersMore || !more.IsFree);
        claim.GetComponent<KitButton>()!.Show(offersMore ? ButtonLook.Plain : ButtonLook.Take);
        Get<KeyedText>("ClaimWords").Key = offersMore ? "Win_TakeOnce" : "Win_Claim";
    }

    private void OnDoubleVideoResult(bool isWatched)
    {
        if (!isWatched || !offersMore || m_isDispose || settleSent)
            return;
        offersMore = false;
        StageConstData.RewardRate = 2;
        if (!HasWheel)
        {
            Reveal(cells.Double(), RewardCells.CountSeconds);
            return;
        }

        TempDataManager.Instance.MultiResource(rewards, wheel.GetRWconunt());
        Reveal(cells.Update(), RewardCells.CountSeconds);
    }

    private void OnClaimClick()
    {
        wheel.StopWork();
        settleSent = true;
        if (isSweep)
        {
            TempDataManager.Instance.ObtainKept<WinUI>(new ItemWayInfo(StageConstData.RewardWay, GetArg<int>(1)));
            SpecialUIManager.Instance.UserStateIns?.SetActive(true);
        }
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
