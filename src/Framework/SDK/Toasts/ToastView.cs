namespace VexaSDK;

/// <summary>Shows short messages (toasts) above everything else, each for a moment. The newest one is at the bottom.</summary>
public sealed class ToastView : Component
{
    private const float FadeSeconds = 0.15f;
    private const float VisibleSeconds = 2.5f;

    private static ToastView? instance;

    [TemplateField] private CanvasGroup toastTemplate = null!;

    public static void Show(string words)
    {
        if (!instance.IsAlive())
            instance = Create();
        instance?.Add(words);
    }

    private static ToastView? Create()
    {
        if (PackedAssets.Load<SceneObject>("UI/Toasts")?.Clone() is not { } view)
            return null;
        Runtime.Current.Scenes.KeepAlive(view);
        return view.GetComponent<ToastView>();
    }

    private void Add(string words)
    {
        // A toast with the same text replaces the older one, so that repeated toasts do not pile up.
        for (var older = Transform.FirstChild; older is not null; older = older.NextSibling)
            if (older.GetComponentInChildren<Text>()?.Content == words)
                older.SceneObject.Destroy();

        var toast = toastTemplate.SceneObject.Clone(Transform);
        var text = toast.GetComponentInChildren<Text>(includeInactive: true)!;
        text.Content = words;
        toast.SetActive(true);
        var group = toast.GetComponent<CanvasGroup>()!;
        new Sequence()
            .Append(group.TweenAlpha(1, FadeSeconds).From(0))
            // The text fades in only on the finished band, because until then the texts behind the band shine through.
            .Append(text.TweenAlpha(1, FadeSeconds).From(0))
            .AppendDelay(VisibleSeconds)
            .Append(text.TweenAlpha(0, FadeSeconds))
            .Append(group.TweenAlpha(0, FadeSeconds))
            .AppendCall(() => toast.Destroy())
            .UseUnscaledTime();
    }
}
