using System.Collections;

namespace Ferrox;

/// <summary>Helpers for windows: the usual animations, and filling a list with data.</summary>
public static class UIUtils
{
    /// <summary>A routine that plays one of the usual animations, and ends when the animation has ended. It also runs while the game is paused.</summary>
    public static IEnumerator ObjectAnim(SceneObject? target, EUIAnim anim, float seconds)
    {
        if (!target.IsAlive() || anim is EUIAnim.None or EUIAnim.Customize)
            yield break;
        if (anim is EUIAnim.ScaleIn or EUIAnim.ScaleOut)
            AnimateScale(target.Transform, anim == EUIAnim.ScaleIn, seconds);
        else
            AnimateFade(target, anim == EUIAnim.FadeIn, seconds);
        yield return Wait.RealSeconds(seconds);
    }

    /// <summary>Shows one item for each element of the data. Existing items are filled again or hidden, and create is called for each missing one.</summary>
    public static void RefreshList<TItem, TData>(IReadOnlyList<TItem> items, IReadOnlyList<TData> data, Action<TItem, TData>? refresh, Action<TData>? create)
        where TItem : UIObject
    {
        // Read before the loops, because create usually adds new items to the list.
        var present = items.Count;
        for (var i = 0; i < present; i++)
        {
            if (i < data.Count)
                refresh?.Invoke(items[i], data[i]);
            items[i].gameObject.SetActive(i < data.Count);
        }

        for (var i = present; i < data.Count; i++)
            create?.Invoke(data[i]);
    }

    private static void AnimateScale(Transform target, bool isOpening, float seconds)
    {
        if (isOpening)
            target.TweenScale(target.LocalScale, seconds).From(Vector3.Zero).Ease(Easing.BackOut).UseUnscaledTime();
        else
            target.TweenScale(0, seconds).Ease(Easing.BackIn).UseUnscaledTime();
    }

    private static void AnimateFade(SceneObject target, bool isOpening, float seconds)
    {
        if (target.GetComponent<CanvasGroup>() is { } group)
        {
            CLog.UILog($"target[{target}]找到了CanvasGroup，优先使用CanvasGroup控制UI渐隐");
            if (isOpening)
                group.TweenAlpha(1, seconds).From(0).UseUnscaledTime();
            else
                group.TweenAlpha(0, seconds).From(1).UseUnscaledTime();
            return;
        }

        foreach (var graphic in target.GetComponentsInChildren<Graphic>())
        {
            var tween = graphic.TweenAlpha(isOpening ? graphic.Color.A : 0, seconds).UseUnscaledTime();
            if (isOpening)
                tween.From(0);
        }
    }
}
