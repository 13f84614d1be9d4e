namespace Proj_pavik;

/// <summary>
/// Controls the look, words and price of a button, and ignores accidental second taps.
/// The <see cref="Button"/> of the same object knows what a click does.
/// </summary>
public sealed class KitButton : Component
{
    // The height of an icon that stands behind the words, as a share of their font size.
    private const float MarkAfterTextScale = 0.8f;
    private const float TrayDistance = 20;

    // The font sizes, each with the lowest height that a button needs for it.
    private static readonly (float Height, int Words)[] FontSizes = [(176, 84), (136, 56), (116, 44), (0, 40)];

    public ButtonFaces? Faces;
    public Image? Picture;
    public SceneObject? Glow;
    public Image? Mark;
    public Text? Label;
    public ButtonPriceView? PriceView;

    /// <summary>An icon that is shown instead of the one that belongs to the look.</summary>
    public Sprite? OwnMark;

    /// <summary>The look while the player can't pay. Buttons whose words already say where to get more may use another one than Unaffordable.</summary>
    public ButtonLook UnaffordableLook = ButtonLook.Unaffordable;

    /// <summary>If false, the button shows no icon except a lock.</summary>
    public bool HasMark = true;

    /// <summary>
    /// Whether every tap counts, as for arrows, counters and buttons that are held.
    /// All others ignore the second of two quick taps, so that the player doesn't pay twice.
    /// </summary>
    public bool AcceptsEveryTap;

    [TemplateField] private ButtonLook look;
    private string unlockedText = "";
    private bool isLocked;
    private bool isUnaffordable;
    private TapCooldown tapCooldown;

    /// <summary>The button that was tapped in this frame; null if there is none.</summary>
    public static KitButton? ButtonTappedThisFrame => PerGame<LastTap>.Instance is { } tap && tap.Frame == Time.FrameNumber ? tap.Button : null;

    /// <summary>
    /// The look that is shown: Locked, otherwise <see cref="UnaffordableLook"/> if the player can't pay, otherwise the one that was set.
    /// What costs diamonds is never golden, because players press golden buttons without reading.
    /// </summary>
    public ButtonLook Look
    {
        get
        {
            if (isLocked)
                return ButtonLook.Locked;
            if (isUnaffordable)
                return UnaffordableLook;
            return look == ButtonLook.Go && CostsDiamonds ? ButtonLook.Plain : look;
        }
        set
        {
            look = value;
            UpdateLook();
        }
    }

    /// <summary>Whether the button would react to a tap now.</summary>
    public bool AcceptsTaps => AcceptsEveryTap || tapCooldown.IsOver;

    private bool CostsDiamonds => PriceView?.IncludesItem(Currency.Diamonds) == true;

    private bool IsMarkAfterText => Mark!.Transform.SiblingIndex > Label!.Transform.SiblingIndex;

    private LocalisedText? LocalisedLabel => Label?.GetComponent<LocalisedText>();

    /// <summary>Sets the look. A locked button is unlocked, and gets its own words back.</summary>
    public void UnlockAndSetLook(ButtonLook look)
    {
        if (isLocked)
            Unlock();
        // A button that gave something before may now cost something. Taps are ignored for a moment, so that a tap that was meant for the gift doesn't pay.
        if (this.look == ButtonLook.Take && look != ButtonLook.Take)
            IgnoreTapsBriefly();
        Look = look;
    }

    /// <summary>Locks the button and shows the reason. It still reacts to clicks, which may lead the player to what unlocks it.</summary>
    public void Lock(string reason)
    {
        if (!isLocked)
            unlockedText = Label?.Content ?? "";
        isLocked = true;
        // Otherwise LocalisedLabel would replace the reason by the text of its key.
        LocalisedLabel?.Enabled = false;
        Label?.Content = reason;
        UpdateLook();
    }

    public void SetText(string words)
    {
        LocalisedLabel?.Key = "";
        if (isLocked)
            unlockedText = words;
        else
            Label?.Content = words;
    }

    /// <summary>Sets the price of a click; without arguments, it is free. Players who can't pay see the <see cref="UnaffordableLook"/>.</summary>
    public void SetPrice(params ReadOnlySpan<UserItemData> price)
    {
        isUnaffordable = PriceView?.Show(price) == false;
        UpdateLook();
    }

    /// <summary>Returns whether the button shows exactly this price.</summary>
    public bool ShowsPrice(UserItemData price) => PriceView is { SceneObject.ActiveSelf: true } && PriceView.ShowsOnly(price);

    /// <summary>To be called when the button gets another function: ignores taps for a moment, because they may be meant for the old one.</summary>
    public void IgnoreTapsBriefly() => tapCooldown.Begin();

    protected override void OnCreated()
    {
        GetComponent<Button>()?.ClickValidator = TryAcceptTap;
        PriceView?.Resized = UpdateLook;
        PriceView?.AffordabilityChanged = OnAffordabilityChanged;
        UpdateFontSize();
        UpdateLook();
    }

    protected override void OnRectResized() => UpdateFontSize();

    private void OnAffordabilityChanged(bool isPaid)
    {
        isUnaffordable = !isPaid;
        UpdateLook();
    }

    private bool TryAcceptTap()
    {
        if (!AcceptsEveryTap)
        {
            // Deselected, so that the Return key closes what the press has opened, and doesn't press this button again.
            if (EventSystem.Current is { } events && events.SelectedObject == SceneObject)
                events.Select(null);
            if (!tapCooldown.TryBegin())
                return false;
        }

        var tap = PerGame<LastTap>.Instance;
        tap.Button = this;
        tap.Frame = Time.FrameNumber;
        return true;
    }

    private void Unlock()
    {
        isLocked = false;
        if (LocalisedLabel is { Key.Length: > 0 } key)
        {
            key.Enabled = true;
            key.Refresh();
        }
        else
        {
            Label?.Content = unlockedText;
        }
    }

    private void UpdateLook()
    {
        if (Faces?[Look] is not { } face)
            return;
        Picture?.Sprite = face.Picture;
        GetComponent<Button>()?.PressedSprite = face.PressedPicture;
        GetComponent<ButtonPressEffect>()?.Depth = face.PressedPicture is null ? 0 : ButtonPressEffect.PressDepth;
        Glow?.SetActive(face.Glows);
        Label?.Color = face.TextColor;
        if (Label?.GetComponent<Shadow>() is { } shade)
        {
            shade.Enabled = face.TextShadowColor.A > 0;
            shade.Color = face.TextShadowColor;
        }

        UpdateMark(face);
        UpdatePriceView(face);
    }

    private void UpdateMark(ButtonFace face)
    {
        if (Mark is null)
            return;
        var unlockedMark = OwnMark ?? (HasMark ? face.Mark : null);
        var sprite = isLocked ? face.Mark : unlockedMark;
        Mark.SceneObject.SetActive(sprite is not null);
        if (sprite is null)
            return;
        Mark.Sprite = sprite;
        PlaceMark(isLast: sprite == face.Mark && face.IsMarkAfterText);
        FitMark();
    }

    private void PlaceMark(bool isLast)
    {
        if (Label is null || IsMarkAfterText == isLast)
            return;
        // Moved to the end first, so that the label's sibling index is already the final one.
        Mark!.Transform.MoveToLastSibling();
        Mark.Transform.SiblingIndex = Label.Transform.SiblingIndex + (isLast ? 1 : 0);
    }

    private void UpdatePriceView(ButtonFace face)
    {
        if (PriceView is null || GetComponent<HorizontalLayoutGroup>() is not { } row)
            return;
        PriceView.SceneObject.SetActive(PriceView.ItemCount > 0 && !isLocked);
        PriceView.SetInTray(face.HasTray);
        row.PaddingRight = row.PaddingLeft + (face.HasTray && PriceView.SceneObject.ActiveSelf ? PriceView.Width + TrayDistance : 0);
    }

    private void UpdateFontSize()
    {
        var height = ((RectTransform)Transform).Rect.Height;
        Label?.FontSize = Array.Find(FontSizes, size => height >= size.Height).Words;
        FitMark();
    }

    private void FitMark()
    {
        if (Mark?.Sprite is not { } sprite || Label is null || Mark.GetComponent<LayoutElement>() is not { } place)
            return;
        place.PreferredHeight = Label.FontSize * (IsMarkAfterText ? MarkAfterTextScale : 1);
        // The mark keeps its width in a narrow row; only the words shrink.
        place.MinWidth = place.PreferredWidth = place.PreferredHeight * sprite.Size.X / sprite.Size.Y;
    }

    private sealed class LastTap
    {
        public KitButton? Button;
        public int Frame;
    }
}
