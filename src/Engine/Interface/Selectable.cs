namespace Pavik.Engine;

/// <summary>A control that answers the pointer: while it can be used, a press selects it and shows on its graphic.</summary>
public class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect, IDeselect
{
    [TemplateField] private bool interactable = true;
    private bool isHovered;
    private bool isPressed;

    /// <summary>What shows the state; without one, the graphic of the same object.</summary>
    [field: TemplateField]
    public Graphic? TargetGraphic { get; set; }

    /// <summary>Laid over the graphic's colour, as all tints.</summary>
    [field: TemplateField]
    public Color NormalTint { get; set; } = Color.White;

    [field: TemplateField]
    public Color HoveredTint { get; set; } = Color.White;

    [field: TemplateField]
    public Color PressedTint { get; set; } = new(0.78f, 0.78f, 0.78f);

    [field: TemplateField]
    public Color DisabledTint { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);

    /// <summary>How long a change of tint takes, in real seconds.</summary>
    [field: TemplateField]
    public float FadeSeconds { get; set; } = 0.1f;

    /// <summary>The control's own switch; a canvas group above it can forbid its use as well.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            ShowState();
        }
    }

    public bool IsUsable => IsRunning && interactable;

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

    internal override void EnterWorld()
    {
        isHovered = isPressed = false;
        ShowState(fadeSeconds: 0);
    }

    private void ShowState() => ShowState(FadeSeconds);

    private void ShowState(float fadeSeconds)
    {
        if (!IsRunning || (TargetGraphic ?? GetComponent<Graphic>()) is not { } graphic)
            return;
        var tint = !IsUsable ? DisabledTint : !isHovered ? NormalTint : isPressed ? PressedTint : HoveredTint;
        Runtime.Current.Pointers.Tints.Fade(graphic, tint, fadeSeconds);
    }
}
