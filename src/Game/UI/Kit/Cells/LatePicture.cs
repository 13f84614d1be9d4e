namespace Proj_pavik;

/// <summary>An image that gets its sprite from code and is unseen until then.</summary>
public sealed class LatePicture : Image
{
    protected override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is not null)
            base.BuildMesh(mesh);
    }
}
