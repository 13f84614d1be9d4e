namespace Pavik.Engine;

/// <summary>A control that is on or off and changes with each click.</summary>
public sealed class Toggle : Selectable, IPointerClickListener, ISubmitListener
{
    [TemplateField] private bool isOn;
    [TemplateField] private ToggleGroup? group;

    /// <summary>A graphic that is shown only while the toggle is on.</summary>
    [field: TemplateField]
    public Graphic? GraphicWhenOn { get; set; }

    /// <summary>Raised with the new state, also when code sets it, but only when it really changes.</summary>
    [field: TemplateField]
    public EngineEvent<bool> Changed { get; set; } = new();

    /// <summary>The group of this toggle; only one toggle of a group is on at a time.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            LeaveGroup();
            group = value;
            if (isOn)
                group?.OnToggleSwitchedOn(this, tells: true);
            JoinGroup();
        }
    }

    /// <summary>Whether the toggle is on. If it is the only one in its group that is on, it stays on, unless the group allows all to be off.</summary>
    public bool IsOn
    {
        get => isOn;
        set => SetIsOn(value, tells: true);
    }

    public void SetSilently(bool on) => SetIsOn(on, tells: false);

    public void OnPointerClick(PointerEvent pointer) => Flip();

    public void OnSubmit() => Flip();

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        UpdateGraphicWhenOn();
        JoinGroup();
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        LeaveGroup();
    }

    internal void SetIsOn(bool on, bool tells)
    {
        if (isOn == on || (!on && group is not null && group.MustStayOn(this)))
            return;
        isOn = on;
        UpdateGraphicWhenOn();
        if (on)
            group?.OnToggleSwitchedOn(this, tells);
        if (tells)
            Changed.Invoke(on);
    }

    private void Flip()
    {
        if (IsUsable)
            IsOn = !isOn;
    }

    private void UpdateGraphicWhenOn()
    {
        if (GraphicWhenOn.IsAlive())
            GraphicWhenOn.Enabled = isOn;
    }

    private void JoinGroup()
    {
        if (IsRunning)
            group?.Add(this);
    }

    private void LeaveGroup() => group?.Remove(this);
}
