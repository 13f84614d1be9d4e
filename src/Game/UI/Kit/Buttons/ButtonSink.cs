namespace Proj_pavik;

/// <summary>Lets a button or toggle go down under the finger and come up again, and sound when it acts.</summary>
public sealed class ButtonSink : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    /// <summary>How far a face goes until it lies on its keel.</summary>
    public const float KeelDepth = 10;

    private const float KeelHeight = 12;
    private const float DownSeconds = 0.04f;
    private const float UpSeconds = 0.09f;

    public Image? Picture;

    /// <summary>0 for a flat button.</summary>
    [field: TemplateField]
    public float Depth
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Sink(share);
        }
    } = KeelDepth;

    /// <summary>What the press itself plays as well is heard once.</summary>
    public AudioDefine Sound = AudioDefine.ui_click02_2020;

    private bool isHeld;
    private bool isOver;
    private float share;

    private bool IsDown => isHeld && isOver;

    public void OnPointerDown(PointerEvent pointer) => isHeld = isOver = GetComponent<Selectable>() is { IsUsable: true };

    public void OnPointerUp(PointerEvent pointer) => isHeld = false;

    public void OnPointerEnter(PointerEvent pointer) => isOver = true;

    public void OnPointerExit(PointerEvent pointer) => isOver = false;

    /// <summary>For toggles, which code changes, too; a button tells of its clicks by itself, also while it is held.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (GetComponent<Toggle>() is { IsUsable: true })
            Say();
    }

    public void Say() => KitSound.Play(Sound);

    // As a target, which stays when a window gives the button another listener. The copy of a button has it already.
    protected override void OnCreated()
    {
        if (GetComponent<Button>()?.Clicked is { } clicked && clicked.Targets?.Any(target => target.Component == this) != true)
            clicked.Targets = [.. clicked.Targets ?? [], new ClickTarget { Component = this, Method = nameof(Say) }];
    }

    protected override void OnStarted() => Sink(0);

    protected override void OnFrame()
    {
        if (share != (IsDown ? 1 : 0))
            Sink(Math.Clamp(share + Time.UnscaledDelta / (IsDown ? DownSeconds : -UpSeconds), 0, 1));
    }

    protected override void OnDisabled()
    {
        isHeld = false;
        Sink(0);
    }

    private void Sink(float newShare)
    {
        share = newShare;
        var depth = share * Depth;
        // The pressed picture has its face down already.
        Picture?.RectTransform.AnchoredPosition = new Vector2(0, (Picture.StateSprite is null ? 0 : Depth) - depth);
        // Without a keel a row keeps its own distances.
        if (Picture is not null && GetComponent<HorizontalLayoutGroup>() is { } row)
            (row.PaddingTop, row.PaddingBottom) = (depth, Depth > 0 ? KeelHeight - depth : 0);
    }
}
