namespace Pavik.Engine;

/// <summary>Shows what lies below its object only where the object's own graphic is opaque.</summary>
public sealed class Mask : Component
{
    [TemplateField] private bool showsGraphic = true;

    /// <summary>Whether the graphic that gives the shape is itself drawn.</summary>
    public bool ShowsGraphic
    {
        get => showsGraphic;
        set
        {
            showsGraphic = value;
            Runtime.Current.CanvasSystem.InvalidateDrawOrder();
        }
    }

    internal override void RegisterWithEngine() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    internal override void UnregisterFromEngine() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    internal override void OnHierarchyChanged() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();
}
