namespace Pavik.Engine;

/// <summary>A control that tells when it is clicked; game code may derive from it and decide what a click does.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    [field: TemplateField]
    public EngineEvent Clicked { get; set; } = new();

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    public virtual void OnSubmit() => Click();

    private void Click()
    {
        if (IsUsable)
            Clicked.Invoke();
    }
}
