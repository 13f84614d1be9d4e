/*
 * Turns battle events into short-lived warnings. Awake subscribes the handlers, and most of them
 * end in ShowBanner, which shows one object and hides it again after a delay. Screen darkening
 * runs apart from that, with one alpha tween per graphic, and the low-health overlay follows the
 * ship's state every frame instead of an event. The handlers read their event arguments by
 * position, so a sender and its handler here must agree on order and type.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the warnings and banners of a battle, and darkens the screen while no finger steers.</summary>
public sealed class BattleWarningUI : BaseUI
{
    private const int WaveSoundId = 2016;
    private const int BossSoundId = 2004;
    private const float BannerSeconds = 2;
    private const float WarningSeconds = 3.1f;
    private const float MultiKillSeconds = 2;
    private const float HitFlashSeconds = 0.4f;
    private const float MinDarkenSeconds = 0.25f;
    private const float DarkenedAlpha = 150 / 255f;

    private static readonly Color ActiveTextColor = Color.FromBytes(255, 248, 121);
    private static readonly Color IdleTextColor = Color.FromBytes(234, 234, 234);

    /// <summary>
    /// Holds the latest hide timer per banner object. Different banners can therefore overlap,
    /// while showing the same one again replaces its own timer.
    /// </summary>
    private readonly Dictionary<SceneObject, Tween> hideTweens = [];
    /// <summary>
    /// Runs parallel to darkScreenGraphics by index, so its length must be at least the number of
    /// graphics that InitializeComponent puts there.
    /// </summary>
    private readonly Tween?[] darkenTweens = new Tween?[2];
    private SceneObject[] multiKillEffects = [];
    private Graphic[] darkScreenGraphics = [];
    private SceneObject lowHealthOverlay = null!;
    /// <summary>
    /// The level of the kill effect on show, or -1 for none. Real levels start at 1, so each of
    /// them passes the comparison with -1.
    /// </summary>
    private int killLevel = -1;

    public BattleWarningUI() => EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);

    protected override void InitializeComponent()
    {
        multiKillEffects = [Get("MultiKillEff_1"), Get("MultiKillEff_2"), Get("MultiKillEff_3")];
        lowHealthOverlay = Get("DangerEdge");
        darkScreenGraphics = [Get<Image>("Mask"), Get<Text>("Txt_Tips")];
    }

    protected override void Awake()
    {
        Listen(MyGlobalEventType.OnModel_NewWave, OnStage_NewWave);
        Listen(MyGlobalEventType.ScreenDark, OnScreenDark);
        Listen(MyGlobalEventType.OnModel_Pass, OnModelPass);
        Listen(MyGlobalEventType.ShowKillEffect, OnShowKillEffect);
        Listen(MyGlobalEventType.Player_BeAttack, _ => ShowBanner(Get("HitEdge"), HitFlashSeconds));
        Listen(MyGlobalEventType.ZLMeetOrHasPilot, OnZLMeetOrHasPilot);
        foreach (var part in darkScreenGraphics)
            part.SetAlpha(0);
        CallEveryFrame(UpdateLowHealthOverlay);
        Get("MultiKillEffect").SetActive(StageConstData.ShowMultiKill);
        Get("StartTip").SetActive(false);
    }

    private void UpdateLowHealthOverlay()
    {
        // A missing or dead ship counts as not in danger, so the overlay goes out on death as well
        // as on healing.
        var isInDanger = StageDataManager.RuntimePlayer is { } ship && !ship.IsDie() && ship.GetHPPer() <= ShipHPCtr.LowHealthPercent;
        if (lowHealthOverlay.ActiveSelf != isInDanger)
            lowHealthOverlay.SetActive(isInDanger);
    }

    private void OnStage_NewWave(object?[]? args)
    {
        const string Event = MyGlobalEventType.OnModel_NewWave;
        // Argument 2 picks the banner: 0 for a normal wave, 1 for a boss. Other values show
        // nothing. The wave in argument 0 counts from zero, so 0 is passed on as wave 1.
        switch (args.Read<int>(2, Event))
        {
            case 0:
                AutoSound.PlaySound(WaveSoundId);
                Get<Text>("WaveText").Content = BattlePlayerStateUI.GetWaveText(args.Read<int>(0, Event) + 1, args.Read<int>(1, Event));
                ShowBanner(Get("WaveTip"), BannerSeconds);
                break;
            case 1:
                AutoSound.PlaySound(BossSoundId);
                ShowBanner(Get("BossTip"), WarningSeconds);
                break;
        }
    }

    private void OnModelPass(object?[]? args)
    {
        Get<LocalisedText>("SuccessText").Key = StageConstData.Rules.GetEndReasonKey();
        ShowBanner(Get("SuccessTip"), BannerSeconds);
    }

    private void OnShowKillEffect(object?[]? args)
    {
        var level = args.Read<int>(0, MyGlobalEventType.ShowKillEffect);
        // Levels count from 1 and index the array as level - 1, so with three effects the levels 1
        // to 3 are valid and others are dropped.
        if (level < 1 || level > multiKillEffects.Length)
            return;
        // A lower kill effect never replaces a higher one that is still shown.
        if (level >= killLevel)
        {
            killLevel = level;
            foreach (var effect in multiKillEffects)
                effect.SetActive(false);
            // The timer of a replaced lower effect keeps running, because timers belong to their
            // own object. If level 3 follows level 2, the old callback finds killLevel at 3, not
            // 2, and leaves it alone; without that check a level 1 effect could then cover level
            // 3.
            ShowBanner(multiKillEffects[level - 1], MultiKillSeconds, () => killLevel = killLevel == level ? -1 : killLevel);
        }

        if (level == multiKillEffects.Length)
            MultiKillEffectControl.I.ResetMultiKillStage();
    }

    private void OnScreenDark(object?[]? args)
    {
        // The darkness must also end when the game no longer checks for a finger.
        var isClear = args.Read<bool>(0, MyGlobalEventType.ScreenDark);
        // A request to darken is dropped while OpenCheck is off, but a request to clear goes
        // through.
        if (!isClear && !StageCommonControler.OpenCheck)
            return;
        var alpha = isClear ? 0 : DarkenedAlpha;
        // The fade time is an optional second argument and counts only if it is a float. Short
        // times are raised: 0.1 becomes 0.25, while 1 stays 1.
        var seconds = args is [_, float asked, ..] ? Math.Max(asked, MinDarkenSeconds) : MinDarkenSeconds;
        for (var i = 0; i < darkScreenGraphics.Length; i++)
        {
            // Stops the fade that may still run on this graphic, or two tweens would pull its
            // alpha towards different targets.
            darkenTweens[i]?.Kill();
            darkenTweens[i] = darkScreenGraphics[i].TweenAlpha(alpha, seconds);
        }
    }

    private void OnZLMeetOrHasPilot(object?[]? args)
    {
        Get("StartTip").SetActive(true);
        Get("ZhanLiTip1").SetActive(false);
        Get("ZhanLiTip2").SetActive(false);
        // The row stays null if the event's flag is false, and then the pilot panel is hidden and
        // not filled.
        var row = args.Read<bool>(0, MyGlobalEventType.ZLMeetOrHasPilot) ? PilotShowConfigDictionary.GetParam(PilotControl.I.GetBattlePilot()) : null;
        Get("PilotTip").SetActive(row is not null);
        if (row is not null)
            ShowPilot(row);
    }

    private void ShowPilot(PilotShowConfig pilot)
    {
        var head = Get<Image>("Img_Head");
        head.SetSpriteAuto(pilot.PilotIcon);
        head.SetGrayByUIMark(!PilotControl.I.CheckOwnPilot(pilot.id));
        Get<Image>("Img_Rank").SetSpriteAuto($"wb_{pilot.Rare}");
        Get<Text>("Txt_Pilot").Content = LangText.GetFormat("PilotName", LangText.GetText(pilot.PilotName));
        Get<Text>("Txt_Skill").Content = LangText.GetFormat("Pilotskill", LangText.GetText(pilot.EffectName));
        // The pilot counts as active if the current mode is in its list of stage types; picture,
        // words and colour all follow from this one value.
        var isActive = pilot.StageType.Contains(StageConstData.ModelID);
        Get<Image>("Img_Active").SetSpriteAuto(isActive ? "di_zhanlidb05" : "di_zhanlidb06");
        var words = Get<Text>("Txt_Active");
        words.Content = LangText.GetText(isActive ? "yidaoda" : "daidaoda");
        words.Color = isActive ? ActiveTextColor : IdleTextColor;
    }

    // Shows a banner for this time. If the banner is already shown, its time starts again.
    private void ShowBanner(SceneObject banner, float seconds, Action? onHidden = null)
    {
        // Without this, the earlier timer would cut the new showing short: a 2-second banner shown
        // at 0 and again at 1.5 would vanish at 2 instead of 3.5.
        hideTweens.GetValueOrDefault(banner)?.Kill();
        // Switching off first makes the object start afresh even if it is still visible.
        banner.SetActive(false);
        banner.SetActive(true);
        hideTweens[banner] = Tween.CallAfter(seconds, () =>
        {
            banner.SetActive(false);
            onHidden?.Invoke();
        }).EndWhenDestroyed(banner);
    }
}
