namespace Proj_pavik;

/// <summary>How many of something there are. The number counts to what it becomes, and swells when it grows.</summary>
public sealed class KitCounter : Component
{
    private const float CountSeconds = 0.4f;
    private const float Swollen = 1.15f;
    private const float FlightSeconds = 0.5f;
    private const int MostWithLimit = 999;
    private const float RoomForSource = 50;
    private const float RoomAtEdge = 24;

    public Image Icon = null!;
    public Text Number = null!;

    /// <summary>Leads to more of it.</summary>
    public Button Source = null!;

    /// <summary>It counts power, which is written in its own way.</summary>
    public bool IsPower;

    private Tween? counting;
    private Tween? swelling;
    private float landing;
    private int shown = -1;

    /// <summary>What is counted; 0 if nothing of it comes flying.</summary>
    public int Item { get; set; }

    /// <summary>Stands behind the number, for what fills up by itself; 0 for none.</summary>
    public int Limit
    {
        get;
        set
        {
            // What is shown lacks it.
            if (field != value)
                shown = -1;
            field = value;
        }
    }

    /// <summary>Whether a press leads to more; without that the number has more room.</summary>
    public void ShowSource(bool isThere)
    {
        Source.SceneObject.SetActive(isThere);
        Number.RectTransform.OffsetMax = new Vector2(isThere ? -RoomForSource : -RoomAtEdge, 0);
    }

    /// <summary>Without a movement, as when the window opens.</summary>
    public void Show(string sprite, int count)
    {
        Icon.SetSpriteAuto(sprite);
        counting?.Kill();
        Write(count);
    }

    public void CountTo(int count)
    {
        counting?.Kill();
        if (shown < 0 || shown == count)
        {
            Write(count);
            return;
        }

        if (count > shown && landing > Time.UnscaledNow)
        {
            counting = Tween.After(landing - Time.UnscaledNow, () => CountTo(count)).EndWith(this).Unscaled();
            return;
        }

        if (count > shown)
            Swell();
        counting = Tween.Between(shown, count, CountSeconds, Write).EndWith(this).Unscaled();
    }

    /// <summary>That thing flies here, and is counted once it lands.</summary>
    public void Receive(Image thing)
    {
        var layer = FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UITip));
        var flying = new SceneObject(nameof(Receive), layer, hasRect: true);
        var picture = flying.AddComponent<Image>();
        (picture.Sprite, picture.PreservesAspect, picture.IsPointerTarget) = (thing.Sprite, true, false);
        flying.RectTransform.SizeDelta = thing.RectTransform.Rect.Size;
        flying.Transform.Position = thing.Transform.Position;
        flying.Transform.TweenScale(Icon.RectTransform.Rect.Width / thing.RectTransform.Rect.Width, FlightSeconds).Unscaled();
        flying.Transform.TweenPosition(Icon.Transform.Position, FlightSeconds).Ease(Easing.QuadIn).Unscaled().OnFinished(() => flying.Destroy());
        landing = Time.UnscaledNow + FlightSeconds;
    }

    private void Write(int count)
    {
        if (shown != count)
            Number.Content = IsPower ? PowerText.Write(count) : Limit == 0 || count > MostWithLimit ? Utils_String.GetNumber(count) : $"{count}/{Limit}";
        shown = count;
    }

    private void Swell()
    {
        swelling?.Complete();
        swelling = Number.Transform.TweenScale(Swollen, CountSeconds / 2).Loop(2, backAndForth: true).Unscaled();
    }
}
