namespace Pavik.Engine;

/// <summary>What all cameras share.</summary>
public static class DrawingOptions
{
    /// <summary>The direction that counts as distance when things are sorted; none is each camera's own view.</summary>
    public static Vector3? SortAxis
    {
        get => Runtime.Current.Drawing.SortAxis;
        set => Runtime.Current.Drawing.SortAxis = value;
    }

    /// <summary>Behind everything that a camera with a sky sees, see <see cref="ShaderNames.Sky"/>.</summary>
    public static Material? Sky
    {
        get => Runtime.Current.Drawing.Sky;
        set => Runtime.Current.Drawing.Sky = value;
    }
}
