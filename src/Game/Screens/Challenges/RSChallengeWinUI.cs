/*
 * Reveals the loot waiting in TempDataManager and hands it over when the window closes. Awake
 * starts the wheel and the first reveal; a watched video multiplies the waiting loot by the
 * wheel's factor and reveals it again. Both reveals share one routine, which also decides when the
 * claim button may show. CloseSelf obtains the loot once, then asks for the home window and
 * settles the battle.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shown when the player has won a resource challenge: the loot, and a wheel that multiplies the loot for a video.</summary>
public sealed class RSChallengeWinUI : BaseUI
{
    private const int MaxUnscrolledRewards = 5;

    private RewardCells rewardCells = null!;
    private BtnVideo videoButton = null!;
    private VictoryWheel wheel = null!;
    private bool hasExited;

    /// <summary>
    /// RewardRate serves here as a flag: OnMultiplyResult sets it to 2 whatever the wheel's factor
    /// was, so a later video result changes nothing.
    /// </summary>
    private static bool IsRewardMultiplied => StageConstData.RewardRate != 1;

    /// <summary>Gives the player the loot, ends the battle, and leads back to the window of the resource challenges.</summary>
    public override void CloseSelf()
    {
        // A second call must not obtain the loot or settle the battle again, so only the base
        // close repeats.
        if (!hasExited)
        {
            hasExited = true;
            TempDataManager.Instance.ObtainMyTempPackage(new ItemWayInfo(StageConstData.RewardSource, StageConstData.C_Stage?.id ?? 0));
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, UIEnum.ResourceChallengeUI);
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        }

        base.CloseSelf();
    }

    protected override void InitializeComponent()
    {
        rewardCells = new RewardCells(this, "ScrollView", TempDataManager.Instance.GetMyTempPackages());
        videoButton = Get<BtnVideo>("btnMultipy");
        wheel = Get<VictoryWheel>("VictoryWheel");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnlingqu").AddClick(CloseSelf);
        videoButton.newAddVideoPlayCallBack(OnMultiplyResult, wheel.StopWork);
        videoButton.ResetVideoBtnData(StageConstData.ADID_Win);
        wheel.PauseWhilePressed(videoButton);
        wheel.StartWork();
        Run(ShowAndGetRewards(rewardCells.UpdateCells(), isExtra: false));
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private IEnumerator ShowAndGetRewards(int first, bool isExtra)
    {
        var claim = Get("btnlingqu");
        claim.SetActive(false);
        videoButton.UpdateVisibility(false);
        yield return new RewardRevealer(Get<ScrollView>("ScrollView"), rewardCells, MaxUnscrolledRewards).RevealRewards(first);
        if (isExtra)
            yield return Wait.RealSeconds(RewardCells.CountUpSeconds);
        videoButton.UpdateVisibility(!isExtra);
        // ActiveSelf is read after UpdateVisibility has run. While a free video is on offer, the
        // claim button stays hidden; beside a video that isn't free, it appears with the plain
        // look.
        claim.SetActive(!videoButton.SceneObject.ActiveSelf || !videoButton.IsFree);
        claim.GetComponent<KitButton>()!.UnlockAndSetLook(videoButton.SceneObject.ActiveSelf ? ButtonLook.Plain : ButtonLook.Take);
        Get<LocalisedText>("ClaimWords").Key = videoButton.SceneObject.ActiveSelf ? "Win_TakeOnce" : "Win_Claim";
    }

    private void OnMultiplyResult(bool isWatched)
    {
        var factor = wheel.GetRWconunt();
        // The result can arrive after the window is gone or the loot has been taken.
        if (!isWatched || m_isDispose || hasExited || IsRewardMultiplied)
            return;
        TempDataManager.Instance.MultiResource(factor);
        StageConstData.RewardRate = 2;
        wheel.SceneObject.SetActive(false);
        Run(ShowAndGetRewards(rewardCells.UpdateCells(), isExtra: true));
    }
}
