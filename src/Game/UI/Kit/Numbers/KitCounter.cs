namespace Proj_pavik;

/// <summary>Shows an icon and a number, such as the player's gold. When the value changes, the number counts up or down to it.</summary>
public sealed class KitCounter : Component
{
    private const float CountAnimationSeconds = 0.4f;
    private const float PulseScale = 1.15f;
    private const float FlightSeconds = 0.5f;
    private const int MaxCountWithLimit = 999;
    private const float SourceButtonWidth = 50;
    private const float EdgeMargin = 24;

    public Image Icon = null!;
    public Text CountLabel = null!;

    /// <summary>The button that leads the player to more of the item.</summary>
    public Button SourceButton = null!;

    /// <summary>Whether the number is the player's power, which is written in a form of its own.</summary>
    public bool ShowsPower;

    private Tween? countTween;
    private Tween? pulseTween;
    private float iconArrivalTime;
    private int displayedCount = -1;

    /// <summary>The item that is counted; 0 if no icons of received items fly to this counter.</summary>
    public int ItemId { get; set; }

    /// <summary>The limit that is shown behind the number, for things that recover by themselves; 0 for none.</summary>
    public int Limit
    {
        get;
        set
        {
            // Makes sure that the text is written again, because it doesn't contain the new limit yet.
            if (field != value)
                displayedCount = -1;
            field = value;
        }
    }

    /// <summary>Shows or hides the button to get more; without it, the number has more space.</summary>
    public void SetSourceButtonVisible(bool isThere)
    {
        SourceButton.SceneObject.SetActive(isThere);
        CountLabel.RectTransform.OffsetMax = new Vector2(isThere ? -SourceButtonWidth : -EdgeMargin, 0);
    }

    /// <summary>Shows the count at once, without counting up; for instance when the window opens.</summary>
    public void Show(string sprite, int count)
    {
        Icon.SetSpriteAuto(sprite);
        countTween?.Kill();
        SetDisplayedCount(count);
    }

    public void CountTo(int count)
    {
        countTween?.Kill();
        if (displayedCount < 0 || displayedCount == count)
        {
            SetDisplayedCount(count);
            return;
        }

        if (count > displayedCount && iconArrivalTime > Time.UnscaledSeconds)
        {
            countTween = Tween.CallAfter(iconArrivalTime - Time.UnscaledSeconds, () => CountTo(count)).EndWhenDestroyed(this).UseUnscaledTime();
            return;
        }

        if (count > displayedCount)
            PulseNumber();
        countTween = Tween.Between(displayedCount, count, CountAnimationSeconds, SetDisplayedCount).EndWhenDestroyed(this).UseUnscaledTime();
    }

    /// <summary>Lets the icon of a received item fly to the counter. The number changes when the icon arrives.</summary>
    public void FlyIconIn(Image thing)
    {
        var layer = FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UITip));
        var flying = new SceneObject(nameof(FlyIconIn), layer, hasRect: true);
        var picture = flying.AddComponent<Image>();
        picture.Sprite = thing.Sprite;
        picture.PreservesAspect = true;
        picture.IsPointerTarget = false;
        flying.RectTransform.SizeDelta = thing.RectTransform.Rect.Size;
        flying.Transform.Position = thing.Transform.Position;
        flying.Transform.TweenScale(Icon.RectTransform.Rect.Width / thing.RectTransform.Rect.Width, FlightSeconds).UseUnscaledTime();
        flying.Transform.TweenPosition(Icon.Transform.Position, FlightSeconds).Ease(Easing.QuadIn).UseUnscaledTime().OnFinished(() => flying.Destroy());
        iconArrivalTime = Time.UnscaledSeconds + FlightSeconds;
    }

    private void SetDisplayedCount(int count)
    {
        if (displayedCount != count)
            CountLabel.Content = FormatCount(count);
        displayedCount = count;
    }

    private string FormatCount(int count)
    {
        if (ShowsPower)
            return PowerFormatter.Format(count);
        return Limit == 0 || count > MaxCountWithLimit ? Utils_String.GetNumber(count) : $"{count}/{Limit}";
    }

    private void PulseNumber()
    {
        pulseTween?.Complete();
        pulseTween = CountLabel.Transform.TweenScale(PulseScale, CountAnimationSeconds / 2).Loop(2, backAndForth: true).UseUnscaledTime();
    }
}
