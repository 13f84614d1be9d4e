using System.Collections;

namespace Proj_pavik;

/// <summary>
/// The opening and closing animation of a window, or of a part that is shown later. It belongs on the root of the window's or part's template,
/// and also runs while the game is paused.
/// </summary>
public sealed class KitWindowAnimation : Component, IClosingAnimation, IScreenCover
{
    private const float RootFadeSeconds = 0.12f;
    private const float BackgroundFadeSeconds = 0.16f;
    private const float PartMoveSeconds = 0.2f;
    private const float PartRiseDistance = 40;
    private const float PartDelaySeconds = 0.04f;
    private const int MaxDelaySteps = 4;
    private const float PanelOpenSeconds = 0.22f;
    private const float CharacterRiseDistance = 60;
    private const float SheetCloseSeconds = 0.16f;
    private const float ToastSeconds = 1.8f;
    private const float ToastFadeSeconds = 0.24f;

    public WindowAnimationKind Kind;

    /// <summary>The sound that is played when the window opens. Short messages (toasts) have none.</summary>
    public AudioDefine Sound = AudioDefine.ui_pop01_2026;

    /// <summary>Whether the window closes without a sound; for windows that close by themselves.</summary>
    public bool ClosesSilently;

    /// <summary>Whether the opening sound is a tune. The music pauses for it, until no window with a tune is open any more.</summary>
    public bool PausesMusic;

    /// <summary>The dark background between a dialog or sheet and the rest of the screen.</summary>
    public RectTransform? Background;

    public RectTransform? Panel;
    public RectTransform? SpeakingCharacter;

    /// <summary>
    /// The parts that rise one after another on a page, or fade in beside the panel of a dialog or sheet. If the list is empty, these are all parts
    /// that don't fill the whole window.
    /// </summary>
    public RectTransform[] AnimatedParts = [];

    private MovingPart[] movingParts = [];
    private CanvasGroup? rootCanvasGroup;
    private Routine? openingRoutine;
    private (AudioSource? Source, AudioClip? Clip) openingTune;

    private static HashSet<KitWindowAnimation> WindowsPausingMusic => PerGame<HashSet<KitWindowAnimation>>.Instance;

    public bool CoversScreen => Background is not null;

    private RectTransform Root => (RectTransform)Transform;

    private CanvasGroup RootCanvasGroup => rootCanvasGroup ??= GetComponent<CanvasGroup>() ?? AddComponent<CanvasGroup>();

    public IEnumerator PlayClosing()
    {
        FinishOpening();
        if (!ClosesSilently)
            PlaySound(AudioDefine.ui_pop02_2027);
        movingParts = [.. GetClosingParts()];
        for (var time = movingParts.Max(static part => part.EndSeconds); time > 0; time -= Time.UnscaledDelta)
        {
            UpdateParts(time);
            yield return null;
        }

        UpdateParts(0);
    }

    protected override void OnEnabled() => openingRoutine = StartRoutine(PlayOpening());

    protected override void OnDisabled()
    {
        // Ends the animation, so that the window isn't still half-way when it is enabled again.
        FinishOpening();
        if (!WindowsPausingMusic.Remove(this))
            return;
        // If the tune is over, its source may already play another sound, which must not be stopped.
        if (openingTune.Source.IsAlive() && openingTune.Source.Clip == openingTune.Clip)
            openingTune.Source.Stop();
        if (WindowsPausingMusic.Count == 0)
            UIAudioManager.Instance.PauseAll(false);
    }

    private IEnumerator PlayOpening()
    {
        // Invisible for one frame, in which the code that opens the window fills it and may move its parts.
        RootCanvasGroup.Alpha = 0;
        yield return null;
        RootCanvasGroup.Alpha = 1;
        var said = PlaySound(Sound);
        if (PausesMusic && WindowsPausingMusic.Add(this))
        {
            openingTune = (said, said?.Clip);
            UIAudioManager.Instance.PauseAll(true);
        }

        movingParts = [.. GetOpeningParts()];
        var end = movingParts.Max(static part => part.EndSeconds);
        for (var time = 0f; time < end; time += Time.UnscaledDelta)
        {
            UpdateParts(time);
            yield return null;
        }

        UpdateParts(end);
        if (Kind != WindowAnimationKind.Toast)
            yield break;
        yield return Wait.RealSeconds(ToastSeconds);
        // Close stops the opening routine. Without this line, Close would stop the routine that is running here.
        openingRoutine = null;
        yield return PlayClosing();
        SceneObject.SetActive(false);
    }

    private AudioSource? PlaySound(AudioDefine sound) => Kind == WindowAnimationKind.Toast ? null : KitSound.Play(sound);

    private void FinishOpening()
    {
        openingRoutine?.Stop();
        RootCanvasGroup.Alpha = 1;
        UpdateParts(float.PositiveInfinity);
        movingParts = [];
    }

    private void UpdateParts(float time)
    {
        foreach (var part in movingParts)
            part.ShowAt(time);
    }

    private IEnumerable<MovingPart> GetOpeningParts()
    {
        if (Background is not null)
            yield return new MovingPart(Background, BackgroundFadeSeconds);
        switch (Kind)
        {
            case WindowAnimationKind.Dialog when Panel is not null:
                yield return new MovingPart(Panel, PanelOpenSeconds) { OpeningScale = (0.9f, 1.02f) };
                if (SpeakingCharacter is not null)
                    yield return new MovingPart(SpeakingCharacter, PanelOpenSeconds) { RiseDistance = CharacterRiseDistance };
                foreach (var button in FindAnimatedParts())
                    yield return new MovingPart(button, PanelOpenSeconds);
                break;
            case WindowAnimationKind.Sheet when Panel is not null:
                foreach (var part in GetSheetParts(PanelOpenSeconds))
                    yield return part;
                break;
            case WindowAnimationKind.Page:
                yield return new MovingPart(Root, RootFadeSeconds);
                foreach (var (place, surface) in FindAnimatedParts().Index())
                    yield return new MovingPart(surface, PartMoveSeconds)
                    {
                        RiseDistance = PartRiseDistance, DelaySeconds = PartDelaySeconds * Math.Min(place, MaxDelaySteps),
                    };
                break;
            case WindowAnimationKind.Toast:
                foreach (var part in GetToastParts())
                    yield return part;
                break;
            default:
                yield return new MovingPart(Root, BackgroundFadeSeconds);
                break;
        }
    }

    // The parts of the closing animation, which is played backwards.
    private IEnumerable<MovingPart> GetClosingParts()
    {
        if (Kind == WindowAnimationKind.Toast)
        {
            foreach (var part in GetToastParts())
                yield return part;
            yield break;
        }

        if (Kind != WindowAnimationKind.Sheet || Panel is null)
        {
            yield return new MovingPart(Root, RootFadeSeconds);
            yield break;
        }

        foreach (var part in GetSheetParts(SheetCloseSeconds))
            yield return part;
        if (Background is not null)
            yield return new MovingPart(Background, SheetCloseSeconds);
    }

    // The words of a short message fade in after its background; before that, words of the screen behind would still shine through.
    private IEnumerable<MovingPart> GetToastParts()
    {
        yield return new MovingPart(Root, ToastFadeSeconds / 2);
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            yield return new MovingPart((RectTransform)child, ToastFadeSeconds / 2) { DelaySeconds = ToastFadeSeconds / 2 };
    }

    // The buttons on a sheet don't move with it; they fade in when the sheet is behind them.
    private IEnumerable<MovingPart> GetSheetParts(float seconds)
        => FindAnimatedParts().Select(button => new MovingPart(button, seconds / 2) { DelaySeconds = seconds / 2 })
            .Prepend(new MovingPart(Panel!, seconds) { RiseDistance = Panel!.Rect.Height, Fades = false });

    private IEnumerable<RectTransform> FindAnimatedParts()
    {
        // If the panel is the root, everything stands on the panel and moves with it.
        if (AnimatedParts.Length > 0 || Panel == Root)
            return AnimatedParts;
        var found = new List<RectTransform>();
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
        {
            if (child is not RectTransform { SceneObject.ActiveSelf: true } rect || rect == Panel || rect == Background)
                continue;
            var fillsParent = rect.AnchorMin == Vector2.Zero && rect.AnchorMax == Vector2.One;
            if (!fillsParent)
                found.Add(rect);
        }

        return found;
    }
}
