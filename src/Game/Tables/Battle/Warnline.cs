namespace Proj_pavik;

/// <summary>A marker that announces where an attack will land.</summary>
/// <remarks>Nothing reads offset.</remarks>
public sealed class Warnline : ConfigRow
{
    /// <summary>The path of the marker's template, below "Bullet/".</summary>
    public string name = "";

    public float scale;
    public Vector3 offset;
    public float aliveTime;
}
