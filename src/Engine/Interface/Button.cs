namespace Pavik.Engine;

/// <summary>A control that tells when it is clicked; game code may derive from it and decide what a click does.</summary>
public class Button : Selectable, IPointerClickListener, ISubmitListener
{
    [field: TemplateField]
    public EngineEvent Clicked { get; set; } = new();

    /// <summary>Decides about each click on a button that can be used; if it returns false, the click does nothing.</summary>
    public Func<bool>? ClickValidator { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer) => Click();

    public virtual void OnSubmit() => Click();

    /// <summary>Called when the button is clicked or pressed by a key.</summary>
    protected virtual void HandleClick() => Clicked.Invoke();

    private void Click()
    {
        if (IsUsable && ClickValidator?.Invoke() != false)
            HandleClick();
    }
}
