namespace Proj_pavik;

/// <summary>The look of a button, and which of its presses count; what they do is said to the <see cref="Button"/> beside it.</summary>
public sealed class KitButton : Component
{
    // A mark that follows the words is lower than they are.
    private const float LastMarkHeight = 0.8f;
    private const float TrayDistance = 20;

    // The size of the words by the least height that has room for them.
    private static readonly (float Height, int Words)[] Sizes = [(176, 84), (136, 56), (116, 44), (0, 40)];

    public ButtonFaces? Faces;
    public Image? Picture;
    public SceneObject? Glow;
    public Image? Mark;
    public Text? Label;
    public ButtonPrice? Price;

    /// <summary>Stands in place of the marks that the looks have.</summary>
    public Sprite? OwnMark;

    /// <summary>While the bag lacks the price. Where the words lead to more of it, it is as alive as any other.</summary>
    public ButtonLook ShortLook = ButtonLook.Short;

    /// <summary>Off, only a lock is shown.</summary>
    public bool HasMark = true;

    /// <summary>For arrows, counts and what is held. All others pay, take or lead on, and the second of two quick taps is not for them.</summary>
    public bool HearsEachTap;

    [TemplateField] private ButtonLook look;
    private string openWords = "";
    private bool isLocked;
    private bool isShort;
    private TapPause pause;

    /// <summary>The one whose tap the game answers now; none in a frame without one.</summary>
    public static KitButton? Pressed => PerGame<LastTap>.Instance is { } tap && tap.Frame == Time.Frame ? tap.Button : null;

    /// <summary>What it shows now: a lock goes before a lack, and both before the look that was set. What takes diamonds is never golden: whoever reads nothing would press it.</summary>
    public ButtonLook Look
    {
        get => isLocked ? ButtonLook.Locked : isShort ? ShortLook : look == ButtonLook.Go && TakesDiamonds ? ButtonLook.Plain : look;
        set
        {
            look = value;
            ShowLook();
        }
    }

    /// <summary>Whether it would hear a tap now.</summary>
    public bool IsListening => HearsEachTap || pause.IsOver;

    private bool TakesDiamonds => Price?.Takes(Currency.Diamonds) == true;

    private bool IsMarkLast => Mark!.Transform.SiblingIndex > Label!.Transform.SiblingIndex;

    private KeyedText? Key => Label?.GetComponent<KeyedText>();

    /// <summary>One that was locked is open again, with its own words.</summary>
    public void Show(ButtonLook look)
    {
        if (isLocked)
            Unlock();
        // What was there to be taken may have a price now.
        if (this.look == ButtonLook.Take && look != ButtonLook.Take)
            AwaitSight();
        Look = look;
    }

    /// <summary>Shows why it is of no use yet. It still takes presses, which may lead to what opens it.</summary>
    public void Lock(string reason)
    {
        if (!isLocked)
            openWords = Label?.Content ?? "";
        isLocked = true;
        // The key would write its text over the reason.
        Key?.Enabled = false;
        Label?.Content = reason;
        ShowLook();
    }

    public void SetText(string words)
    {
        Key?.Key = "";
        if (isLocked)
            openWords = words;
        else
            Label?.Content = words;
    }

    /// <summary>What a press costs, nothing for free. While the bag lacks some of it it has its <see cref="ShortLook"/>.</summary>
    public void SetPrice(params ReadOnlySpan<UserItemData> price)
    {
        isShort = Price?.Show(price) == false;
        ShowLook();
    }

    /// <summary>Whether it says that a press costs this, and nothing else.</summary>
    public bool Shows(UserItemData price) => Price is { SceneObject.ActiveSelf: true } && Price.Shows(price);

    /// <summary>It stands for something else from now on, for which a finger on its way was not meant.</summary>
    public void AwaitSight() => pause.Begin();

    protected override void OnCreated()
    {
        GetComponent<Button>()?.ClickCheck = HearTap;
        Price?.Resized = ShowLook;
        Price?.Renewed = HearPrice;
        FitWords();
        ShowLook();
    }

    protected override void OnRectResized() => FitWords();

    private void HearPrice(bool isPaid)
    {
        isShort = !isPaid;
        ShowLook();
    }

    private bool HearTap()
    {
        if (!HearsEachTap)
        {
            // Whoever presses the return key now sends away what the tap has shown.
            if (EventSystem.Current is { } events && events.Selected == SceneObject)
                events.Select(null);
            if (!pause.TryBegin())
                return false;
        }

        var tap = PerGame<LastTap>.Instance;
        (tap.Button, tap.Frame) = (this, Time.Frame);
        return true;
    }

    private void Unlock()
    {
        isLocked = false;
        if (Key is { Key.Length: > 0 } key)
        {
            key.Enabled = true;
            key.Refresh();
        }
        else
        {
            Label?.Content = openWords;
        }
    }

    private void ShowLook()
    {
        if (Faces?[Look] is not { } face)
            return;
        Picture?.Sprite = face.Picture;
        GetComponent<Button>()?.PressedSprite = face.Pressed;
        GetComponent<ButtonSink>()?.Depth = face.Pressed is null ? 0 : ButtonSink.KeelDepth;
        Glow?.SetActive(face.Glows);
        Label?.Color = face.Words;
        if (Label?.GetComponent<Shadow>() is { } shade)
            (shade.Enabled, shade.Color) = (face.Shade.A > 0, face.Shade);
        ShowMark(face);
        ShowPrice(face);
    }

    private void ShowMark(ButtonFace face)
    {
        if (Mark is null)
            return;
        var sprite = isLocked ? face.Mark : OwnMark ?? (HasMark ? face.Mark : null);
        Mark.SceneObject.SetActive(sprite is not null);
        if (sprite is null)
            return;
        Mark.Sprite = sprite;
        PlaceMark(isLast: sprite == face.Mark && face.IsMarkLast);
        FitMark();
    }

    private void PlaceMark(bool isLast)
    {
        if (Label is null || IsMarkLast == isLast)
            return;
        // Out of the way, so that the label's number is the one it will keep.
        Mark!.Transform.MoveToLast();
        Mark.Transform.SiblingIndex = Label.Transform.SiblingIndex + (isLast ? 1 : 0);
    }

    private void ShowPrice(ButtonFace face)
    {
        if (Price is null || GetComponent<HorizontalLayoutGroup>() is not { } row)
            return;
        Price.SceneObject.SetActive(Price.Count > 0 && !isLocked);
        Price.SetTray(face.HasTray);
        row.PaddingRight = row.PaddingLeft + (face.HasTray && Price.SceneObject.ActiveSelf ? Price.Width + TrayDistance : 0);
    }

    private void FitWords()
    {
        var height = ((RectTransform)Transform).Rect.Height;
        Label?.FontSize = Array.Find(Sizes, size => height >= size.Height).Words;
        FitMark();
    }

    private void FitMark()
    {
        if (Mark?.Sprite is not { } sprite || Label is null || Mark.GetComponent<LayoutElement>() is not { } place)
            return;
        place.PreferredHeight = Label.FontSize * (IsMarkLast ? LastMarkHeight : 1);
        // Only words give way.
        place.MinWidth = place.PreferredWidth = place.PreferredHeight * sprite.Size.X / sprite.Size.Y;
    }

    private sealed class LastTap
    {
        public KitButton? Button;
        public int Frame;
    }
}
