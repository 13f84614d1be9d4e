namespace Proj_pavik;

/// <summary>Moves the face of a button or toggle down while it is pressed, and plays its sound when it is clicked.</summary>
public sealed class ButtonPressEffect : Component, IPointerDownListener, IPointerUpListener, IPointerEnterListener, IPointerExitListener, IPointerClickListener
{
    /// <summary>How far the face of a pressed button moves down, until it reaches the button's lower edge.</summary>
    public const float PressDepth = 10;

    private const float BottomEdgeHeight = 12;
    private const float PressAnimationSeconds = 0.04f;
    private const float ReleaseAnimationSeconds = 0.09f;

    public Image? Picture;

    /// <summary>How far the face moves down; 0 for a flat button.</summary>
    [field: TemplateField]
    public float Depth
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SetPressAmount(pressAmount);
        }
    } = PressDepth;

    /// <summary>The sound that is played for a click. If the code behind the button plays the same sound, the player still hears it only once.</summary>
    public AudioDefine Sound = AudioDefine.ui_click02_2020;

    private bool isHeld;
    private bool isPointerOver;
    private float pressAmount;

    private bool IsDown => isHeld && isPointerOver;

    public void OnPointerDown(PointerEvent pointer) => isHeld = isPointerOver = GetComponent<Selectable>() is { IsUsable: true };

    public void OnPointerUp(PointerEvent pointer) => isHeld = false;

    public void OnPointerEnter(PointerEvent pointer) => isPointerOver = true;

    public void OnPointerExit(PointerEvent pointer) => isPointerOver = false;

    /// <summary>
    /// Plays the sound of a toggle. Its Changed event would also come when code changes the toggle.
    /// Buttons play their sound through their Targets instead.
    /// </summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (GetComponent<Toggle>() is { IsUsable: true })
            PlaySound();
    }

    public void PlaySound() => KitSound.Play(Sound);

    // The sound is added to Targets, because windows replace the button's other listeners. The copy of a button already has this target.
    protected override void OnCreated()
    {
        if (GetComponent<Button>()?.Clicked is { } clicked && clicked.Targets?.Any(target => target.Component == this) != true)
            clicked.Targets = [.. clicked.Targets ?? [], new EventBinding { Component = this, Method = nameof(PlaySound) }];
    }

    protected override void OnStarted() => SetPressAmount(0);

    protected override void OnFrame()
    {
        if (pressAmount != (IsDown ? 1 : 0))
            SetPressAmount(Math.Clamp(pressAmount + Time.UnscaledDelta / (IsDown ? PressAnimationSeconds : -ReleaseAnimationSeconds), 0, 1));
    }

    protected override void OnDisabled()
    {
        isHeld = false;
        SetPressAmount(0);
    }

    private void SetPressAmount(float newShare)
    {
        pressAmount = newShare;
        var depth = pressAmount * Depth;
        // If the picture for a pressed button is shown, the face is already drawn lower in it.
        Picture?.RectTransform.AnchoredPosition = new Vector2(0, (Picture.StateSprite is null ? 0 : Depth) - depth);
        // A flat button has no visible lower edge (keel), so it needs no padding for one.
        if (Picture is not null && GetComponent<HorizontalLayoutGroup>() is { } row)
            (row.PaddingTop, row.PaddingBottom) = (depth, Depth > 0 ? BottomEdgeHeight - depth : 0);
    }
}
