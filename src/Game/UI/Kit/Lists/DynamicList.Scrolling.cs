namespace Proj_pavik;

/// <content>Scrolls the list to certain entries.</content>
public sealed partial class DynamicList
{
    private Tween? scrollTween;

    /// <summary>Scrolls an entry into the middle of the visible area, or as near to it as the ends of the list allow.</summary>
    /// <param name="duration">The duration of the movement in seconds; 0 to jump there at once.</param>
    public void CenteredWithIndex(int index, float duration)
    {
        var count = provider!.GetListCount();
        if (index < 0 || index > count - 1)
        {
            Log.Warning($"Locate Index Error {index}");
            index = Math.Clamp(index, 0, Math.Max(0, count - 1));
        }

        ScrollTo(Math.Clamp(GetCenteredPosition(index) + ExtraSpaceBefore(index / lineItemCount), 0, Math.Max(0, MaxScrollPosition)), duration);
        dirty = true;
    }

    public void Centered2Top(float duration) => CenteredWithIndex(0, duration);

    public void Centered2Bottom(float duration) => CenteredWithIndex(provider!.GetListCount() - 1, duration);

    /// <summary>Scrolls the list so that the point between two entries is in the middle of the visible area.</summary>
    public void CenteredWithTwoIndex(int first, int second, float duration)
    {
        var count = provider!.GetListCount();
        foreach (var index in (ReadOnlySpan<int>)[first, second])
            if (index < 0 || index >= count)
                throw new ArgumentOutOfRangeException(null, $"Locate Index Error {index}");
        var nearEnd = MathF.Ceiling(viewSize[ScrollAxis] / CellStride[ScrollAxis]) * 0.5f;
        var place = (GetCenteredPosition(first) + GetCenteredPosition(second)) / 2;
        if (nearEnd > first && nearEnd < second)
            place = 0;
        else if (first > count - nearEnd && second > count - nearEnd)
            place = MaxScrollPosition;
        ScrollTo(place, duration);
    }

    // How far the content is moved when the end of the list is visible.
    private float MaxScrollPosition => Content.Rect.Size[ScrollAxis] - viewSize[ScrollAxis];

    private float GetCenteredPosition(int index) => (index / lineItemCount + 0.5f) * CellStride[ScrollAxis] - viewSize[ScrollAxis] / 2;

    private Vector2 GetStartPosition() => ToContentPosition(0);

    private Vector2 ToContentPosition(float place)
        => IsVertical ? Content.AnchoredPosition with { Y = place } : Content.AnchoredPosition with { X = -place };

    private void ScrollTo(float place, float duration)
    {
        if (duration <= 0)
        {
            JumpTo(ToContentPosition(place));
            return;
        }

        scrollTween?.Kill();
        scrollTween = Content.TweenAnchoredPosition(ToContentPosition(place), duration).Ease(Easing.Linear).EndWhenDestroyed(this).OnStep(() => dirty = true);
    }

    private void JumpTo(Vector2 position)
    {
        scrollTween?.Kill();
        scrollTween = null;
        mScrollRect?.StopMovement();
        Content.AnchoredPosition = position;
    }
}
