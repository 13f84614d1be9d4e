namespace Pavik.Engine;

/// <summary>A copy of the graphic behind it, moved aside.</summary>
public sealed class Shadow : CopyEffect
{
    [TemplateField] private Vector2 offset = new(2, -2);

    public Vector2 Offset
    {
        get => offset;
        set => Set(ref offset, value);
    }

    public override void Modify(UiMesh mesh) => AddCopies(mesh, [offset]);
}
