namespace Pavik.Engine;

/// <summary>Fades everything on its object and below, and decides whether pointers reach it.</summary>
public sealed class CanvasGroup : Component
{
    [field: TemplateField]
    public float Alpha { get; set; } = 1;

    /// <summary>Off, the controls below look and act as if each were switched off itself.</summary>
    [field: TemplateField]
    public bool IsInteractable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var control in SceneObject.GetComponentsInChildren<Selectable>())
                control.ShowState();
        }
    } = true;

    /// <summary>Off, pointers pass through everything below to what lies behind.</summary>
    [field: TemplateField]
    public bool BlocksPointers { get; set; } = true;

    /// <summary>Takes no part in what groups above say.</summary>
    [field: TemplateField]
    public bool IgnoresParents { get; set; }

    /// <summary>The next group above.</summary>
    internal CanvasGroup? Above { get; set; }

    /// <summary>Alpha with that of the groups above.</summary>
    internal float TotalAlpha => IgnoresParents || Above is null ? Alpha : Alpha * Above.TotalAlpha;

    internal override void EnterWorld() => Runtime.Current.Canvases.MarkStale();

    internal override void LeaveWorld() => Runtime.Current.Canvases.MarkStale();

    internal override void LosePlace() => Runtime.Current.Canvases.MarkStale();
}
