namespace Pavik.Engine;

/// <summary>A copy of the graphic behind it, moved aside.</summary>
public sealed class Shadow : MeshCopyEffect
{
    [field: TemplateField]
    public Vector2 Offset { get; set => SetAndInvalidateMesh(ref field, value); } = new(2, -2);

    public override void ModifyMesh(UiMesh mesh) => AddCopies(mesh, [Offset]);
}
