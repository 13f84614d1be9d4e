namespace Proj_pavik;

/// <summary>A line between two points.</summary>
public sealed class Line : Component
{
    public Vector3 p0;
    public Vector3 p1;
}
