namespace Pavik.Engine;

/// <summary>Fades everything on its object and below, and decides whether pointers reach it.</summary>
public sealed class CanvasGroup : Component
{
    [field: TemplateField]
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the controls below can be used; if not, they look and act as if each of them were switched off.</summary>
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

    /// <summary>Whether pointers hit the graphics below; if not, they pass through them to what lies behind.</summary>
    [field: TemplateField]
    public bool BlocksPointers { get; set; } = true;

    /// <summary>Whether the groups above have no effect on this one.</summary>
    [field: TemplateField]
    public bool IgnoresParents { get; set; }

    /// <summary>The nearest canvas group above this one in the hierarchy.</summary>
    internal CanvasGroup? ParentGroup { get; set; }

    /// <summary>The alpha of this group, multiplied by that of the groups above.</summary>
    internal float TotalAlpha => IgnoresParents || ParentGroup is null ? Alpha : Alpha * ParentGroup.TotalAlpha;

    internal override void RegisterWithEngine() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    internal override void UnregisterFromEngine() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    internal override void OnHierarchyChanged() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();
}
