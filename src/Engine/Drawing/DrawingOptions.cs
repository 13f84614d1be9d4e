namespace Pavik.Engine;

/// <summary>Settings for drawing that all cameras share.</summary>
public static class DrawingOptions
{
    /// <summary>The direction along which distances are measured for sorting; if this is null, each camera uses its own direction of view.</summary>
    public static Vector3? SortAxis
    {
        get => Runtime.Current.Drawing.SortAxis;
        set => Runtime.Current.Drawing.SortAxis = value;
    }

    /// <summary>The sky behind everything that a camera sees, see <see cref="ShaderNames.Sky"/>; only for cameras that show the sky.</summary>
    public static Material? Sky
    {
        get => Runtime.Current.Drawing.Sky;
        set => Runtime.Current.Drawing.Sky = value;
    }
}
