namespace Ferrox;

/// <summary>A black cover over the whole screen, which hides a change of scenes. While it is shown, nothing below it can be touched.</summary>
public sealed class TransitionAnima : Component
{
    private const float FadeSeconds = 0.5f;
    private const float CoverSize = 4000;
    private const int TopSortingOrder = 9999;

    private static TransitionAnima? instance;

    private Image cover = null!;
    private Tween? fadeTween;

    /// <summary>The cover, which outlives scenes. It is created when it is first needed.</summary>
    public static TransitionAnima I => instance.IsAlive() ? instance : instance = CreateView();

    public static TransitionAnimaType State { get; private set; }

    /// <summary>Removes the black cover, so that the screen is visible.</summary>
    public void Show(Action? callback = null) => StartTransition(TransitionAnimaType.Show, callback);

    /// <summary>Covers the screen, which stays black until it is shown again.</summary>
    public void Hide(Action? callback = null) => StartTransition(TransitionAnimaType.Hide, callback);

    private static TransitionAnima CreateView()
    {
        var view = new SceneObject("TransitionAnimaView", hasRect: true);
        Runtime.Current.Scenes.KeepAlive(view);
        view.AddComponent<Canvas>().SortingOrder = TopSortingOrder;
        var picture = new SceneObject("imgObj", view.Transform, hasRect: true);
        picture.SetActive(false);
        picture.RectTransform.SizeDelta = new Vector2(CoverSize);
        var made = view.AddComponent<TransitionAnima>();
        made.cover = picture.AddComponent<Image>();
        State = TransitionAnimaType.None;
        return made;
    }

    private void StartTransition(TransitionAnimaType state, Action? callback)
    {
        if (State == state)
        {
            callback?.Invoke();
            return;
        }

        State = state;
        var isCovering = state == TransitionAnimaType.Hide;
        fadeTween?.Kill();
        cover.SceneObject.SetActive(true);
        fadeTween = cover.TweenColor(Color.Black.WithAlpha(isCovering ? 1 : 0), FadeSeconds).From(Color.Black.WithAlpha(isCovering ? 0 : 1)).UseUnscaledTime()
            .OnFinished(() =>
            {
                // Done before the callback, because the callback may cover the screen again.
                cover.SceneObject.SetActive(isCovering);
                callback?.Invoke();
            });
    }
}
