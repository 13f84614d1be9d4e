/*
 * Shows the rewards of a win one by one, offers to multiply them for a video, and hands them over
 * on the claim button. InitializeComponent reads the arguments and finds the parts, Awake decides
 * whether a video is offered, and Refresh starts RevealRewards, which ends by showing the buttons
 * through UpdateButtons. An accepted video result changes the rewards and runs the reveal again.
 * The flags offersVideoReward and areRewardsClaimed keep a video from counting twice or after the
 * claim.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window after a won battle or a sweep.
/// Opened with the rewards (List&lt;UserTempPackage&gt;), the id of the stage, and whether it was a sweep.
/// </summary>
public sealed class WinUI : BaseUI, IUnclaimedRewardsWindow
{
    private const int MaxVisibleRewards = 6;
    private const float StarAnimationSeconds = 0.9f;
    private const float RevealIntervalSeconds = 0.15f;
    private const float StarsVisibleSeconds = 1.8f;
    private const float StarsFadeSeconds = 0.2f;

    private List<UserTempPackage> rewards = null!;
    private RewardCells rewardCells = null!;
    private BtnVideo videoButton = null!;
    private Button claimButton = null!;
    private VictoryWheel wheel = null!;
    private bool isSweep;
    private bool offersVideoReward;
    private bool areRewardsClaimed;

    private static bool HasWheel => StageConstData.Rules.HasRewardWheel;

    private static bool IsMissionBattle => StageConstData.Rules.IsCampaign && !GlobalConstData.CompairBattleStatus(BattleEnum.Home);

    public override void Refresh()
    {
        var isOfMission = isSweep || StageConstData.Rules.IsCampaign;
        Get<Text>("TipText").Content = LangText.GetText(isOfMission ? "WinTip1" : MissionDictionary.GetParam(GetArg<int>(1))?.name);
        Get<LocalisedText>("Title").Key = isOfMission ? "Win_Title" : "Win_Battle";
        Get("TipContent").SetActive(IsMissionBattle);
        if (IsMissionBattle)
            new EarnedStarsView(this).Show(StageDataManager.EvaluateInfos);
        // After a mission battle the stars get 0.9 seconds for their animation before the first
        // reward appears; otherwise the reveal starts without a delay.
        RevealRewards(rewardCells.UpdateCells(), IsMissionBattle ? StarAnimationSeconds : 0);
    }

    protected override void InitializeComponent()
    {
        rewards = GetArg<List<UserTempPackage>>(0) ?? [];
        isSweep = GetArg<bool>(2);
        rewardCells = new RewardCells(this, "ScrollView", rewards);
        videoButton = Get<BtnVideo>("btnDouble");
        claimButton = Get<Button>("btnlingqu");
        wheel = Get<VictoryWheel>("VictoryWheel");
    }

    protected override void Awake()
    {
        videoButton.newAddVideoPlayCallBack(OnDoubleVideoResult, wheel.StopWork);
        videoButton.ResetVideoBtnData(StageConstData.ADID_Win);
        claimButton.AddClick(OnClaimClick);
        Get("BG").SetActive(isSweep);
        if (isSweep)
            CallOnDestroy(static () => PopUpManager.Instance.CheckPageShow());
        Get("ScrollView").GetComponent<TransparencyGroup>()?.Enabled = rewards.Count > 0;
        Get("RankingPart").SetActive(false);
        if (IsMissionBattle && StageDataManager.IsNotPass)
            Run(ShowRanking());
        // The order matters: TryDoubleRewards changes the rewards, so it runs only if there are
        // some and a video could be shown. If it doubles them, no video is offered any more.
        offersVideoReward = rewards.Count > 0 && videoButton.CheckCanShowVideo() && !TryDoubleRewards();
        videoButton.SetLangText(HasWheel ? "Win_Stop" : "Win_Twice");
        wheel.SceneObject.SetActive(HasWheel && offersVideoReward);
        wheel.PauseWhilePressed(videoButton);
        wheel.StartWork();
        // The ship appears only when the wheel is hidden, so this has to follow the line that sets
        // the wheel's state.
        Get("Ship").SetActive(!wheel.SceneObject.ActiveSelf);
        Get<LargeDrawing>("Ship").ShowOwnShip();
        SevenDayLoginControl.I.CheckUIPopUp(GetArg<int>(1));
    }

    // Players who see no videos get the double reward at once. In modes with a wheel, they first have to stop the wheel.
    private static bool TryDoubleRewards()
    {
        // HasWheel is tested first, so that a claim without a video is not even tried in a mode
        // with a wheel.
        if (HasWheel || !VideoGifts.TryClaimWithoutVideo(StageConstData.ADID_Win))
            return false;
        StageConstData.RewardRate = 2;
        TempDataManager.Instance.MultiTempPackage(2);
        return true;
    }

    /// <summary>Shows the leaderboard in place of the stars, because the first win of a mission counts there.</summary>
    private IEnumerator ShowRanking()
    {
        yield return Wait.RealSeconds(StarsVisibleSeconds);
        Get<CanvasGroup>("TipContent").TweenAlpha(0, StarsFadeSeconds).Ease(Easing.Linear).UseUnscaledTime();
        yield return Wait.RealSeconds(StarsFadeSeconds);
        // The player may claim during the two seconds of waiting; the window is then closing, and
        // the swap is skipped.
        if (areRewardsClaimed)
            yield break;
        Get("TipContent").SetActive(false);
        Get("RankingPart").SetActive(true);
        Get<RankList>("RankingPart").SetData();
    }

    /// <summary>Shows one reward after another, and then the buttons.</summary>
    private async void RevealRewards(int first, float delay = 0)
    {
        claimButton.SceneObject.SetActive(false);
        videoButton.UpdateVisibility(false);
        Get<ScrollView>("ScrollView").Enabled = rewardCells.Count > MaxVisibleRewards;
        if (rewardCells.Count > 0)
            await Wait.RealSeconds(delay);
        for (var i = first; i < rewardCells.Count; i++)
        {
            // Only the gaps between rewards are waited for: three new cells take 2 × 0.15 = 0.3
            // seconds after the delay.
            if (i > first)
                await Wait.RealSeconds(RevealIntervalSeconds);
            // The window can be disposed during an await, so this is checked before a cell is
            // touched.
            if (m_isDispose)
                return;
            rewardCells.RevealCell(i);
        }

        if (!m_isDispose)
            UpdateButtons();
    }

    private void UpdateButtons()
    {
        videoButton.UpdateVisibility(offersVideoReward);
        // While the offered video is free, the claim button stays hidden, and the video button is
        // the only choice.
        claimButton.SceneObject.SetActive(!offersVideoReward || !videoButton.IsFree);
        claimButton.GetComponent<KitButton>()!.UnlockAndSetLook(offersVideoReward ? ButtonLook.Plain : ButtonLook.Take);
        Get<LocalisedText>("ClaimWords").Key = offersVideoReward ? "Win_TakeOnce" : "Win_Claim";
    }

    private void OnDoubleVideoResult(bool isWatched)
    {
        if (!isWatched || !offersVideoReward || m_isDispose || areRewardsClaimed)
            return;
        offersVideoReward = false;
        // The rate becomes 2 in both modes, even if the wheel multiplies the rewards by another
        // factor.
        StageConstData.RewardRate = 2;
        if (!HasWheel)
        {
            RevealRewards(rewardCells.DoubleRewards(), RewardCells.CountUpSeconds);
            return;
        }

        // GetRWconunt also stops the wheel. The rewards are multiplied before UpdateCells, so that
        // the cells are updated from the new counts.
        TempDataManager.Instance.MultiResource(rewards, wheel.GetRWconunt());
        RevealRewards(rewardCells.UpdateCells(), RewardCells.CountUpSeconds);
    }

    private void OnClaimClick()
    {
        wheel.StopWork();
        // Set before the rewards go out, so that a late video result and ShowRanking both stop at
        // their checks.
        areRewardsClaimed = true;
        // After a sweep, the reserved rewards are given here. After a battle, only the result is
        // reported: 1 for a win, where ChallengeDefeatUI sends 0 for a defeat.
        if (isSweep)
        {
            TempDataManager.Instance.GiveReserved<WinUI>(new ItemWayInfo(StageConstData.RewardSource, GetArg<int>(1)));
            SpecialUIManager.Instance.UserStateIns?.SetActive(true);
        }
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
