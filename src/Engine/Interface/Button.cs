namespace Pavik.Engine;

/// <summary>A control that tells when it is clicked; game code may derive from it and decide what a click does.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    [field: TemplateField]
    public EngineEvent Clicked { get; set; } = new();

    /// <summary>Asked about each click of a button that can be used; one that it refuses does nothing.</summary>
    public Func<bool>? ClickCheck { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    public virtual void OnSubmit() => Click();

    /// <summary>Somebody uses it.</summary>
    protected virtual void Press() => Clicked.Invoke();

    private void Click()
    {
        if (IsUsable && ClickCheck?.Invoke() != false)
            Press();
    }
}
