using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Stands above all windows, once it was opened, and shows what is there for a moment only: short messages, and that something is being waited for.</summary>
public sealed class MessageUI : BaseUI
{
    private const int WeakerSound = 2017;
    private const int StrongerSound = 2018;
    private const float PowerDelay = 0.5f;
    private const float SuitSeconds = 1.5f;

    private SceneObject messagePattern = null!;
    private LoadingRotate waitPage = null!;
    private SceneObject powerPanel = null!;
    private Vector2 usualPowerPlace;
    private int powerChange;
    private int? powerBefore;
    private Message1Item? message;
    private Routine? waitRoutine;

    public MessageUI() => UINode = EUINode.UIMessage;

    /// <summary>A message rises and fades; the next one takes its place.</summary>
    /// <param name="offset">How far above the middle of the screen.</param>
    /// <param name="rate">The rarity of the item that the message is about, or 1.</param>
    public async void ShowMoveMessage1(string text, float offset, int rate)
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        message?.Dispose();
        message = new Message1Item();
        message.Instantiate(messagePattern, transform);
        message.ShowMoveMessage(text, offset, rate);
    }

    /// <summary>The player's strength before and now. What comes while the news waits or stands adds to it.</summary>
    public async void ShowMoveMessage2(int last, int current)
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        powerPanel.SetActive(false);
        var change = ++powerChange;
        if (powerBefore == current)
        {
            // Up and down again is no news.
            powerBefore = null;
            return;
        }

        last = powerBefore ??= last;
        var isMore = last < current;
        Get<Image>("zongzhanli_Arrow").SetSpriteAuto(isMore ? "zongzhanli_shangsheng" : "zongzhanli_xiajiang");
        Get<Text>("TotalNum").Content = PowerText.Write(current);
        Get<Text>("ChangeNum").Content = PowerText.WriteChange(current - last);
        await Wait.Seconds(PowerDelay);
        do
        {
            await Wait.Until(static () => !Limelight.IsTaken);
            if (!isInstance || change != powerChange)
                return;
            // Nobody reads it beside a guide, and the missions tell the power too.
            if (GuideControl.I.GetCurrentGuide() > 0)
                break;
            AutoSound.PlaySound(isMore ? StrongerSound : WeakerSound);
            powerPanel.RectTransform.AnchoredPosition = usualPowerPlace;
            if (PowerNewsPlace.Current is { } place)
                powerPanel.Transform.Position = place.Position;
            powerPanel.SetActive(true);
            await Wait.Until(() => !isInstance || !powerPanel.ActiveSelf || Limelight.IsTaken || GuideControl.I.GetCurrentGuide() > 0);
            if (!isInstance || change != powerChange)
                return;
            if (!powerPanel.ActiveSelf)
                break;
            // Something else is presented now; the news comes again after that.
            powerPanel.SetActive(false);
        }
        while (true);
        powerBefore = null;
    }

    /// <summary>The stars of all missions have reached another level: how much damage it adds, which a press shows on the missions.</summary>
    public void ShowStarPower()
    {
        if (!isInstance)
            return;
        var level = StarCollectControl.I.GetCurrentStarLevel();
        Get<Text>("Txt_StarCollect").Content = $"{level}";
        Get<Text>("Txt_Upgrade").Content = LangText.GetFormat("StarPowerDamage", DamageAt(level - 1));
        Get<Text>("Txt_UpgradeNext").Content = $"+{DamageAt(level)}%";
        Get("StarPower").SetActive(true);
    }

    /// <summary>The player wears a whole suit.</summary>
    public async void ShowTaozhuang()
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        var effect = Get("pavik_effects_Equipment_Unlock");
        effect.SetActive(false);
        effect.SetActive(true);
        await Wait.Seconds(SuitSeconds);
        if (effect.IsAlive())
            effect.SetActive(false);
    }

    /// <summary>Covers the screen until it is hidden, or until so many real seconds are over: then the callback comes.</summary>
    public void ShowWaitingPage(bool isShown, float seconds, Action? onTimeOut)
    {
        waitRoutine?.Stop();
        waitRoutine = isShown ? Run(WaitForTimeOut(seconds, onTimeOut)) : null;
        if (!isShown && isInstance)
            waitPage.SetRotate(false);
    }

    protected override void InitializeComponent()
    {
        messagePattern = Get("Message1Item");
        waitPage = Get<LoadingRotate>("WaitPage");
        powerPanel = Get("Message_zongzhanli");
        usualPowerPlace = powerPanel.RectTransform.AnchoredPosition;
    }

    protected override void Awake() => Get<Button>("StarPower").AddClick(OnStarPowerClick);

    private static int DamageAt(int level) => StarCollectDictionary.GetParam(level)?.damageProve ?? 0;

    private void OnStarPowerClick()
    {
        Get("StarPower").SetActive(false);
        SpecialUIManager.Instance.SelectMissionView?.SelectMissionUI?.PlayStarPower();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.StarPower);
    }

    private IEnumerator WaitForTimeOut(float seconds, Action? onTimeOut)
    {
        var end = Time.UnscaledNow + seconds;
        yield return AwaitIEnumerator();
        if (!isInstance)
            yield break;
        waitPage.SetRotate(true);
        while (Time.UnscaledNow < end)
            yield return null;
        waitPage.SetRotate(false);
        onTimeOut?.Invoke();
    }
}
