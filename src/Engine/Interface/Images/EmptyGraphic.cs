namespace Pavik.Engine;

/// <summary>Draws nothing and takes clicks.</summary>
public sealed class EmptyGraphic : Graphic
{
    protected override void BuildMesh(UiMesh mesh) { }
}
