namespace Pavik.Engine;

/// <summary>A control that tells when it is clicked; game code may derive from it and decide what a click does.</summary>
public class Button : Selectable, IPointerClick, ISubmit
{
    [field: TemplateField]
    public EngineEvent Clicked { get; set; } = new();

    /// <summary>Asked about each click of a button that can be used, with where it came, or nothing for a key; one that it refuses does nothing.</summary>
    public Func<Vector2?, bool>? ClickCheck { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer) => Click(pointer.Position);

    public virtual void OnSubmit() => Click(null);

    /// <summary>Somebody uses it.</summary>
    protected virtual void Press() => Clicked.Invoke();

    private void Click(Vector2? place)
    {
        if (!IsUsable || ClickCheck?.Invoke(place) == false)
            return;
        if (place is { } point)
            EventSystem.Current?.LastPress = new ButtonPress(point, Time.UnscaledNow, Time.Frame);
        Press();
    }
}
