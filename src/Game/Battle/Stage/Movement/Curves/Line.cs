namespace Proj_pavik;

/// <summary>Two points that belong together.</summary>
public sealed class Line : Component
{
    public Vector3 p0;
    public Vector3 p1;
}
