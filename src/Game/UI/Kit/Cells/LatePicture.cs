namespace Proj_pavik;

/// <summary>An image whose sprite is set by code. It is invisible until then.</summary>
public sealed class LatePicture : Image
{
    protected override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is not null)
            base.BuildMesh(mesh);
    }
}
