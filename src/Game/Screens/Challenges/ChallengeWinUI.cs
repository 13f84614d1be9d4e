/*
 * Leads the player through two panels: first the loot with the wheel and the video, then the
 * buttons for the next level or home. Awake starts the wheel and ShowAndGetRewards, which reveals
 * the cells and then shows the buttons. The claim button goes straight to the second panel, while
 * an accepted video multiplies the loot and reveals it again first. The pending rewards are paid
 * out only in CloseSelf, so multiplying has to happen before that.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shown after a won endless level: the loot, a wheel that multiplies it for a video, and then the ways to the next level or home.</summary>
public sealed class ChallengeWinUI : BaseUI
{
    private const float ClaimDelaySeconds = 1.5f;

    private RewardCells rewardCells = null!;
    private BtnVideo videoButton = null!;
    private VictoryWheel wheel = null!;
    private bool closing;

    private static TempDataManager TempDataManager => TempDataManager.Instance;

    /// <summary>Closes the window, and gives the player the rewards that are still pending.</summary>
    public override void CloseSelf()
    {
        // Set first, so that a video result that arrives late can no longer multiply rewards that
        // are being paid out.
        closing = true;
        base.CloseSelf();
        TempDataManager.ObtainMyTempPackage(new ItemWayInfo(StageConstData.RewardSource, StageConstData.C_Stage?.id ?? 0));
    }

    protected override void InitializeComponent()
    {
        rewardCells = new RewardCells(this, "ScrollView", TempDataManager.GetMyTempPackages());
        videoButton = Get<BtnVideo>("btnDouble");
        wheel = Get<VictoryWheel>("VictoryWheel");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(() => Leave(goOn: false));
        Get<Button>("btn_nextLevel").AddClick(() => Leave(goOn: true));
        Get<Button>("btnlingqu").AddClick(ShowSecondPanel);
        videoButton.newAddVideoPlayCallBack(OnMultiplyResult, wheel.StopWork);
        videoButton.ResetVideoBtnData(StageConstData.ADID_Win);
        Get("Node_2").SetActive(false);
        wheel.PauseWhilePressed(videoButton);
        wheel.StartWork();
        Run(ShowAndGetRewards(rewardCells.UpdateCells(), isExtra: false));
        Run(DisableClaimButtonBriefly());
    }

    private IEnumerator ShowAndGetRewards(int first, bool isExtra)
    {
        Get("btnlingqu").SetActive(false);
        videoButton.UpdateVisibility(false);
        yield return new RewardRevealer(Get<ScrollView>("ScrollView"), rewardCells).RevealRewards(first);
        // After a video, the numbers get time to count up, and the second panel follows without a
        // click. Otherwise the buttons of the first panel appear.
        if (isExtra)
        {
            yield return Wait.RealSeconds(RewardCells.CountUpSeconds);
            ShowSecondPanel();
            yield break;
        }

        videoButton.UpdateVisibility(true);
        // Needs the visibility set in the line before: the claim button is hidden only while a
        // free video is really shown.
        Get("btnlingqu").SetActive(!videoButton.SceneObject.ActiveSelf || !videoButton.IsFree);
    }

    // Disables the button for a moment; otherwise a tap that was meant for the battle would skip the wheel.
    private IEnumerator DisableClaimButtonBriefly()
    {
        var claim = Get<Button>("btnlingqu");
        claim.IsInteractable = false;
        yield return Wait.Seconds(ClaimDelaySeconds);
        claim.IsInteractable = true;
    }

    private void OnMultiplyResult(bool isWatched)
    {
        // Reading the factor also stops the wheel, even if the result is rejected below.
        var factor = wheel.GetRWconunt();
        // The rate of 2 doubles as the mark that the loot has been multiplied, whatever the
        // wheel's factor was, so a second result is ignored.
        if (!isWatched || m_isDispose || closing || StageConstData.RewardRate == 2)
            return;
        TempDataManager.MultiResource(factor);
        StageConstData.RewardRate = 2;
        wheel.SceneObject.SetActive(false);
        Run(ShowAndGetRewards(rewardCells.UpdateCells(), isExtra: true));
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
        // Going on without a next level leads to EndlessModeInfoUI, and leaving leads to
        // EndlessMainUI. Only when a next level exists is no screen requested.
        var hasNext = EndlessLevelDictionary.Contain(PlayDataManager.Instance.GetRealCurEndlissLevelID());
        if (!goOn || !hasNext)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, goOn ? UIEnum.EndlessModeInfoUI : UIEnum.EndlessMainUI);
        // Set before the message, so that listeners to OnModel_Settle find the decision already
        // made.
        Model3Control.I.GoNext = goOn && hasNext;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
