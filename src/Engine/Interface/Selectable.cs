namespace Pavik.Engine;

/// <summary>A control that can be pressed. As long as it can be used, a press selects it and changes the look of its graphic.</summary>
public class Selectable : Component, IPointerEnterListener, IPointerExitListener, IPointerDownListener, IPointerUpListener, ISelectListener, IDeselectListener
{
    [TemplateField] private bool isInteractable = true;
    private bool isHovered;
    private bool isPressed;

    /// <summary>The graphic that shows the control's state; if this is null, the graphic on the control's own object is used.</summary>
    [field: TemplateField]
    public Graphic? TargetGraphic { get; set; }

    /// <summary>The tint in the normal state. The graphic's colour is multiplied by it, as by all tints.</summary>
    [field: TemplateField]
    public Color NormalTint { get; set; } = Color.White;

    [field: TemplateField]
    public Color HoveredTint { get; set; } = Color.White;

    [field: TemplateField]
    public Color PressedTint { get; set; } = new(0.78f, 0.78f, 0.78f);

    [field: TemplateField]
    public Color DisabledTint { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);

    /// <summary>The sprite that the control's image shows while the mouse is over the control; if this is null, the image keeps its own sprite.</summary>
    [field: TemplateField]
    public Sprite? HoveredSprite { get; set; }

    [field: TemplateField]
    public Sprite? PressedSprite
    {
        get;
        set
        {
            field = value;
            if (isPressed)
                ShowState();
        }
    }

    [field: TemplateField]
    public Sprite? DisabledSprite { get; set; }

    /// <summary>How long a change of tint takes, in real seconds.</summary>
    [field: TemplateField]
    public float FadeSeconds { get; set; } = 0.1f;

    /// <summary>Whether the control itself is switched on; a canvas group above it can still forbid its use.</summary>
    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            if (isInteractable == value)
                return;
            isInteractable = value;
            ShowState();
        }
    }

    /// <summary>Whether the control can be used right now.</summary>
    public bool IsUsable => IsRunning && isInteractable && IsAllowedByGroups();

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        isHovered = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        isHovered = false;
        ShowState();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (IsUsable)
            EventSystem.Current?.Select(SceneObject);
        isPressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        isPressed = false;
        ShowState();
    }

    public virtual void OnSelect() { }

    public virtual void OnDeselect() { }

    internal override void RegisterWithEngine() => ShowState(fadeSeconds: 0);

    internal override void UnregisterFromEngine()
    {
        isHovered = isPressed = false;
        ApplyTintAndSprite(NormalTint, null, fadeSeconds: 0);
    }

    internal void ShowState() => ShowState(FadeSeconds);

    private void ShowState(float fadeSeconds)
    {
        if (!IsRunning)
            return;
        if (!IsUsable)
            ApplyTintAndSprite(DisabledTint, DisabledSprite, fadeSeconds);
        else if (!isHovered)
            ApplyTintAndSprite(NormalTint, null, fadeSeconds);
        else if (isPressed)
            ApplyTintAndSprite(PressedTint, PressedSprite, fadeSeconds);
        else
            ApplyTintAndSprite(HoveredTint, HoveredSprite, fadeSeconds);
    }

    private void ApplyTintAndSprite(Color tint, Sprite? sprite, float fadeSeconds)
    {
        if ((TargetGraphic ?? GetComponent<Graphic>()) is not { } graphic)
            return;
        Runtime.Current.PointerSystem.TintFades.Fade(graphic, tint, fadeSeconds);
        if (graphic is Image image)
            image.StateSprite = sprite;
    }

    private bool IsAllowedByGroups()
    {
        for (Transform? at = Transform; at is not null; at = at.Parent)
        {
            if (at.SceneObject.GetComponent<CanvasGroup>() is not { IsRunning: true } group)
                continue;
            if (!group.IsInteractable || group.IgnoresParents)
                return group.IsInteractable;
        }

        return true;
    }
}
