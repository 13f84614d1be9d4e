namespace Proj_pavik;

/// <summary>Draws a beam whose pattern repeats along its length.</summary>
public sealed class LaserRenderCtr : Component
{
    public LaserRender[] LaserRenders = [];

    public void SetScale(Vector3 scale) { }
}
