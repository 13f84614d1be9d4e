namespace Pavik.Engine;

/// <summary>Settings for drawing that all cameras share.</summary>
public static class DrawingOptions
{
    /// <summary>The direction along which distances are measured for sorting; if this is null, each camera uses its own direction of view.</summary>
    public static Vector3? SortAxis
    {
        get => Runtime.Current.DrawingSystem.SortAxis;
        set => Runtime.Current.DrawingSystem.SortAxis = value;
    }

    /// <summary>The sky behind everything that a camera sees, see <see cref="ShaderNames.Sky"/>; only for cameras that show the sky.</summary>
    public static Material? SkyMaterial
    {
        get => Runtime.Current.DrawingSystem.SkyMaterial;
        set => Runtime.Current.DrawingSystem.SkyMaterial = value;
    }
}
