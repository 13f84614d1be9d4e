using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Stays open above all other windows, and shows short messages, changes of the player's power, and a sign that the game is waiting.</summary>
public sealed class MessageUI : BaseUI
{
    private const int PowerLossSoundId = 2017;
    private const int PowerGainSoundId = 2018;
    private const float PowerMessageDelaySeconds = 0.5f;
    private const float SuitMessageSeconds = 1.5f;

    private SceneObject messageTemplate = null!;
    private LoadingRotate loadingOverlay = null!;
    private SceneObject powerPanel = null!;
    private Vector2 defaultPowerPanelPosition;
    private int powerChangeVersion;
    private int? previousPower;
    private Message1Item? messageItem;
    private Routine? waitRoutine;

    public MessageUI() => UINode = EUINode.UIMessage;

    /// <summary>Shows a message that rises and fades out. It replaces the message before it.</summary>
    /// <param name="offset">How much higher than usual the message appears.</param>
    /// <param name="rate">The rarity of the item that the message is about, which colours the text; 1 for a white text.</param>
    public async void ShowMoveMessage1(string text, float offset, int rate)
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        messageItem?.Dispose();
        messageItem = new Message1Item();
        messageItem.Instantiate(messageTemplate, transform);
        messageItem.ShowMoveMessage(text, offset, rate);
    }

    /// <summary>Shows how much the player's power has changed. If it changes again before this message is gone, the next message shows the sum.</summary>
    public async void ShowMoveMessage2(int last, int current)
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        powerPanel.SetActive(false);
        var change = ++powerChangeVersion;
        if (previousPower == current)
        {
            // The power is back at what it was before all these changes, so there is nothing to show.
            previousPower = null;
            return;
        }

        last = previousPower ??= last;
        var isMore = last < current;
        Get<Image>("zongzhanli_Arrow").SetSpriteAuto(isMore ? "zongzhanli_shangsheng" : "zongzhanli_xiajiang");
        Get<Text>("TotalNum").Content = PowerFormatter.Format(current);
        Get<Text>("ChangeNum").Content = PowerFormatter.FormatChange(current - last);
        await Wait.Seconds(PowerMessageDelaySeconds);
        do
        {
            await Wait.Until(static () => !PresentationMarker.IsPresentationOpen);
            if (!isInstance || change != powerChangeVersion)
                return;
            // During a guide the player wouldn't read the message. It is dropped, because the missions show the power as well.
            if (GuideControl.I.GetCurrentGuide() > 0)
                break;
            AutoSound.PlaySound(isMore ? PowerGainSoundId : PowerLossSoundId);
            powerPanel.RectTransform.AnchoredPosition = defaultPowerPanelPosition;
            if (PowerMessagePlace.CurrentTransform is { } place)
                powerPanel.Transform.Position = place.Position;
            powerPanel.SetActive(true);
            await Wait.Until(() => !isInstance || !powerPanel.ActiveSelf || PresentationMarker.IsPresentationOpen || GuideControl.I.GetCurrentGuide() > 0);
            if (!isInstance || change != powerChangeVersion)
                return;
            if (!powerPanel.ActiveSelf)
                break;
            // Something else needs the player's attention now. The message is hidden, and shown again afterwards, unless a guide has begun.
            powerPanel.SetActive(false);
        }
        while (true);
        previousPower = null;
    }

    /// <summary>
    /// Tells the player that the collected stars have reached a new level, and how much damage it adds.
    /// A tap plays an effect on the missions.
    /// </summary>
    public void ShowStarPower()
    {
        if (!isInstance)
            return;
        var level = StarCollectControl.I.GetCurrentStarLevel();
        Get<Text>("Txt_StarCollect").Content = $"{level}";
        Get<Text>("Txt_Upgrade").Content = LangText.GetFormat("StarPowerDamage", GetStarPowerDamage(level - 1));
        Get<Text>("Txt_UpgradeNext").Content = $"+{GetStarPowerDamage(level)}%";
        Get("StarPower").SetActive(true);
    }

    /// <summary>Plays the effect for a player who has put on a complete suit of equipment.</summary>
    public async void ShowTaozhuang()
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        var effect = Get("pavik_effects_Equipment_Unlock");
        effect.SetActive(false);
        effect.SetActive(true);
        await Wait.Seconds(SuitMessageSeconds);
        if (effect.IsAlive())
            effect.SetActive(false);
    }

    /// <summary>
    /// Shows or hides the page that covers the screen while the game waits.
    /// After this many real seconds, it hides itself and calls onTimeOut.
    /// </summary>
    public void ShowWaitingPage(bool isShown, float seconds, Action? onTimeOut)
    {
        waitRoutine?.Stop();
        waitRoutine = isShown ? Run(ShowLoadingUntilTimeOut(seconds, onTimeOut)) : null;
        if (!isShown && isInstance)
            loadingOverlay.SetRotate(false);
    }

    protected override void InitializeComponent()
    {
        messageTemplate = Get("Message1Item");
        loadingOverlay = Get<LoadingRotate>("WaitPage");
        powerPanel = Get("Message_zongzhanli");
        defaultPowerPanelPosition = powerPanel.RectTransform.AnchoredPosition;
    }

    protected override void Awake() => Get<Button>("StarPower").AddClick(OnStarPowerClick);

    private static int GetStarPowerDamage(int level) => StarCollectDictionary.GetParam(level)?.damageProve ?? 0;

    private void OnStarPowerClick()
    {
        Get("StarPower").SetActive(false);
        SpecialUIManager.Instance.SelectMissionView?.SelectMissionUI?.PlayStarPower();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.StarPower);
    }

    private IEnumerator ShowLoadingUntilTimeOut(float seconds, Action? onTimeOut)
    {
        var end = Time.UnscaledSeconds + seconds;
        yield return AwaitIEnumerator();
        if (!isInstance)
            yield break;
        loadingOverlay.SetRotate(true);
        while (Time.UnscaledSeconds < end)
            yield return null;
        loadingOverlay.SetRotate(false);
        onTimeOut?.Invoke();
    }
}
