using System.Collections;

namespace Proj_pavik;

/// <summary>The opening and closing animation of a window, or of a part of a window that is shown later. Belongs on the root of its template. The animation also runs while the game is paused.</summary>
public sealed class KitMotion : Component, IClosingMotion, IScreenCover
{
    private const float LightSeconds = 0.12f;
    private const float VeilSeconds = 0.16f;
    private const float SurfaceSeconds = 0.2f;
    private const float SurfaceRise = 40;
    private const float SurfaceDelay = 0.04f;
    private const int MostDelays = 4;
    private const float PanelSeconds = 0.22f;
    private const float SpeakerRise = 60;
    private const float FallSeconds = 0.16f;
    private const float ToastSeconds = 1.8f;
    private const float ToastFadeSeconds = 0.24f;

    public MotionKind Kind;

    /// <summary>The sound that is played when the window opens. Short messages (toasts) have none.</summary>
    public AudioDefine Sound = AudioDefine.ui_pop01_2026;

    /// <summary>Whether the window closes without a sound; for windows that close by themselves.</summary>
    public bool LeavesQuietly;

    /// <summary>Whether the opening sound is a tune. The music pauses for it until the window is closed; if several such windows are open, until the last one is closed.</summary>
    public bool RestsMusic;

    /// <summary>The dark background between a dialog or sheet and the rest of the screen.</summary>
    public RectTransform? Background;

    public RectTransform? Panel;
    public RectTransform? Speaker;

    /// <summary>The parts that rise one after another on a page, or fade in beside the panel of a dialog or sheet. If the list is empty, the animation uses all parts that don't fill the whole window.</summary>
    public RectTransform[] Surfaces = [];

    private MovingPart[] parts = [];
    private CanvasGroup? group;
    private Routine? opening;
    private (AudioSource? Source, AudioClip? Clip) tune;

    private static HashSet<KitMotion> Resting => PerGame<HashSet<KitMotion>>.Instance;

    public bool CoversScreen => Background is not null;

    private RectTransform Root => (RectTransform)Transform;

    private CanvasGroup Group => group ??= GetComponent<CanvasGroup>() ?? AddComponent<CanvasGroup>();

    public IEnumerator Close()
    {
        Finish();
        if (!LeavesQuietly)
            Say(AudioDefine.ui_pop02_2027);
        parts = [.. FindLeaving()];
        for (var time = parts.Max(static part => part.End); time > 0; time -= Time.UnscaledDelta)
        {
            ShowParts(time);
            yield return null;
        }

        ShowParts(0);
    }

    protected override void OnEnabled() => opening = StartRoutine(Open());

    protected override void OnDisabled()
    {
        // Ends the animation, so that the window isn't still half-way when it is enabled again.
        Finish();
        if (!Resting.Remove(this))
            return;
        // If the tune is over, its source may already play another sound, which must not be stopped.
        if (tune.Source.IsAlive() && tune.Source.Clip == tune.Clip)
            tune.Source.Stop();
        if (Resting.Count == 0)
            UIAudioManager.Instance.PauseAll(false);
    }

    private IEnumerator Open()
    {
        // Invisible for one frame, in which the code that opens the window fills it and may move its parts.
        Group.Alpha = 0;
        yield return null;
        Group.Alpha = 1;
        var said = Say(Sound);
        if (RestsMusic && Resting.Add(this))
        {
            tune = (said, said?.Clip);
            UIAudioManager.Instance.PauseAll(true);
        }

        parts = [.. FindComing()];
        var end = parts.Max(static part => part.End);
        for (var time = 0f; time < end; time += Time.UnscaledDelta)
        {
            ShowParts(time);
            yield return null;
        }

        ShowParts(end);
        if (Kind != MotionKind.Toast)
            yield break;
        yield return Wait.RealSeconds(ToastSeconds);
        // Close stops the opening routine. Without this line, Close would stop the routine that is running here.
        opening = null;
        yield return Close();
        SceneObject.SetActive(false);
    }

    private AudioSource? Say(AudioDefine sound) => Kind == MotionKind.Toast ? null : KitSound.Play(sound);

    private void Finish()
    {
        opening?.Stop();
        Group.Alpha = 1;
        ShowParts(float.PositiveInfinity);
        parts = [];
    }

    private void ShowParts(float time)
    {
        foreach (var part in parts)
            part.Show(time);
    }

    private IEnumerable<MovingPart> FindComing()
    {
        if (Background is not null)
            yield return new MovingPart(Background, VeilSeconds);
        switch (Kind)
        {
            case MotionKind.Dialog when Panel is not null:
                yield return new MovingPart(Panel, PanelSeconds) { Swelling = (0.9f, 1.02f) };
                if (Speaker is not null)
                    yield return new MovingPart(Speaker, PanelSeconds) { Rise = SpeakerRise };
                foreach (var button in FindSurfaces())
                    yield return new MovingPart(button, PanelSeconds);
                break;
            case MotionKind.Sheet when Panel is not null:
                foreach (var part in FindSheet(PanelSeconds))
                    yield return part;
                break;
            case MotionKind.Page:
                yield return new MovingPart(Root, LightSeconds);
                foreach (var (place, surface) in FindSurfaces().Index())
                    yield return new MovingPart(surface, SurfaceSeconds) { Rise = SurfaceRise, Delay = SurfaceDelay * Math.Min(place, MostDelays) };
                break;
            case MotionKind.Toast:
                foreach (var part in FindToast())
                    yield return part;
                break;
            default:
                yield return new MovingPart(Root, VeilSeconds);
                break;
        }
    }

    // The parts of the closing animation, which is played backwards.
    private IEnumerable<MovingPart> FindLeaving()
    {
        if (Kind == MotionKind.Toast)
        {
            foreach (var part in FindToast())
                yield return part;
            yield break;
        }

        if (Kind != MotionKind.Sheet || Panel is null)
        {
            yield return new MovingPart(Root, LightSeconds);
            yield break;
        }

        foreach (var part in FindSheet(FallSeconds))
            yield return part;
        if (Background is not null)
            yield return new MovingPart(Background, FallSeconds);
    }

    // The words of a short message fade in after its background; before that, words of the screen behind would still shine through.
    private IEnumerable<MovingPart> FindToast()
    {
        yield return new MovingPart(Root, ToastFadeSeconds / 2);
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            yield return new MovingPart((RectTransform)child, ToastFadeSeconds / 2) { Delay = ToastFadeSeconds / 2 };
    }

    // The buttons on a sheet don't move with it; they fade in when the sheet is behind them.
    private IEnumerable<MovingPart> FindSheet(float seconds)
        => FindSurfaces().Select(button => new MovingPart(button, seconds / 2) { Delay = seconds / 2 })
            .Prepend(new MovingPart(Panel!, seconds) { Rise = Panel!.Rect.Height, Fades = false });

    private IEnumerable<RectTransform> FindSurfaces()
    {
        // If the panel is the root, everything stands on the panel and moves with it.
        if (Surfaces.Length > 0 || Panel == Root)
            return Surfaces;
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
