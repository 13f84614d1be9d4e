/*
 * Runs a countdown during which the player can revive with diamonds or a video. Awake pauses the
 * battle, and every way out passes through CloseSelf, which resumes it. Revive then sends
 * OnPlayer_Revive, while a countdown that runs out sends OnModel_Fail. The flags closed and
 * waitingVideo keep these paths apart, since clicks, video results and frames can arrive in any
 * order.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lets the player go on after the ship has died or the time has run out.
/// Opened with the seconds that the offer lasts (float). The battle is paused meanwhile.
/// </summary>
public sealed class DeadUI : BaseUI
{
    private const int RevivePrice = 100;

    private static readonly Color UnaffordablePriceColor = Color.FromBytes(132, 132, 132);

    private Image countdownRing = null!;
    private Text timeText = null!;
    private Text priceText = null!;
    private BtnVideo videoButton = null!;
    private float total;
    private float remaining;
    private bool waitingVideo;
    private bool closed;

    // The countdown waits while the game has no focus, so that the player can decide after coming back.
    private static bool HasLostFocus => !FerroxBehaviour.GetInstance().HasFocus;

    public override void CloseSelf()
    {
        // Set before anything else, so that a late click or video result can't revive through a
        // closed window.
        closed = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        base.CloseSelf();
    }

    protected override void InitializeComponent()
    {
        countdownRing = Get<Image>("DeadTimeImg");
        timeText = Get<Text>("DeadTimeText");
        priceText = Get<Text>("Txt_Video");
        videoButton = Get<BtnVideo>("btnRevive");
    }

    protected override void Awake()
    {
        // The argument is both the starting time and the divisor of the ring, so it must be above
        // zero: 2.5 seconds left of 10 fill a quarter.
        total = remaining = GetArg<float>(0);
        // The second callback holds the countdown from the start of the video until OnVideoResult.
        videoButton.newAddVideoPlayCallBack(OnVideoResult, () => waitingVideo = true);
        videoButton.ResetVideoBtnData(StageConstData.ADID_Dead);
        videoButton.UpdateVisibility(true);
        ShowPrice(UserItemControl.I.GetItemNum(Currency.Diamonds));
        // The diamond button gives way if a free revival is on show, so the player isn't asked to
        // pay for it.
        Get("btnZuanshi").SetActive(!(videoButton.IsFree && videoButton.SceneObject.ActiveSelf));
        Get("Free").SetActive(videoButton.IsFree && StageConstData.Rules.MaxPaidRevivals == 1);
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: !StageConstData.IsTimeUp);
        Get<LocalisedText>("Title").Key = StageConstData.IsTimeUp ? "Dead_Late" : "Dead_Title";
        Get<LocalisedText>("Text").Key = StageConstData.IsTimeUp ? "EndDeathTime" : "ReviveTip";
        CallEveryFrame(UpdateDeathCountdown);
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, false);
    }

    private void ShowPrice(int owned)
    {
        var button = Get<KitButton>("btnZuanshi");
        button.SetPrice(new UserItemData(Currency.Diamonds, RevivePrice));
        // The click is attached only if the player can pay. Otherwise the button shows the owned
        // amount in red and has no handler from here.
        if (owned >= RevivePrice)
        {
            priceText.Content = OwnedCountFormatter.Format(owned, RevivePrice);
            Get<Button>("btnZuanshi").AddClick(OnDiamondReviveClick);
        }
        else
        {
            priceText.Content = $"<color=#FF0000>{owned}</color>/{RevivePrice}";
            priceText.Color = UnaffordablePriceColor;
        }

        // Setting the look arranges the button anew, with room for the changed price.
        button.Look = ButtonLook.Go;
    }

    private void UpdateDeathCountdown()
    {
        if (waitingVideo || closed || HasLostFocus)
            return;
        // Unscaled time ignores the game's time scale, and the cap keeps one long frame from
        // eating up the offer.
        remaining -= Math.Min(Time.UnscaledDelta, Time.MaxDelta);
        countdownRing.FillAmount = remaining / total;
        ShowCountdown(Math.Max(0, remaining).ToString("f0"));
        if (remaining > 0)
            return;
        CloseSelf();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
    }

    private void ShowCountdown(string seconds)
    {
        // Called every frame, but the rounded text changes about once a second; this check keeps
        // the sound to one per new number.
        if (timeText.Content == seconds)
            return;
        timeText.Content = seconds;
        AutoSound.PlaySound(AudioDefine.ui_deathCd_2021);
    }

    private void OnDiamondReviveClick()
    {
        // The closed check comes first, so no diamonds are spent once the window has closed.
        if (!closed && UserItemControl.I.TryUseItem(ItemWayInfo.Default, Currency.Diamonds, RevivePrice, showLack: false))
            Revive();
    }

    private void OnVideoResult(bool isWatched)
    {
        // Cleared even if the video wasn't watched, so the countdown goes on from where it stood.
        waitingVideo = false;
        if (isWatched && !closed)
            Revive();
    }

    private void Revive()
    {
        // The time is added before CloseSelf resumes the battle.
        StageConstData.DeadTime += ConfigMgr.Instance.constSettingConfig.ReviveAddTime;
        CloseSelf();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnPlayer_Revive);
    }
}
