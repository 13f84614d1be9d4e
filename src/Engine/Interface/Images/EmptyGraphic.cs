namespace Pavik.Engine;

/// <summary>An invisible graphic that takes clicks.</summary>
public sealed class EmptyGraphic : Graphic
{
    protected override void BuildMesh(UiMesh mesh) { }
}
