/*
 * Lets derived effects lay tinted copies of a graphic under it: they choose the offsets in
 * ModifyMesh, and AddCopies rewrites the corners.
 */
namespace Pavik.Engine;

/// <summary>Puts coloured copies of the graphic behind it.</summary>
public abstract class MeshCopyEffect : MeshEffect
{
    /// <summary>The colour of the copies, which fade together with the graphic.</summary>
    [field: TemplateField]
    public Color Color { get; set => SetAndInvalidateMesh(ref field, value); } = new(0, 0, 0, 0.5f);

    protected void AddCopies(UiMesh mesh, ReadOnlySpan<Vector2> offsets)
    {
        var count = mesh.CornerCount;
        mesh.AddCorners(count * offsets.Length);
        // Taken after AddCorners, so that the span covers the new room too. The last count corners
        // become the source for every copy, since the first ones are overwritten.
        var corners = mesh.Corners;
        var graphic = corners[^count..];
        corners[..count].CopyTo(graphic);
        var tint = Color.PackedRgba;
        for (var copy = 0; copy < offsets.Length; copy++)
        {
            var copied = corners.Slice(copy * count, count);
            for (var i = 0; i < count; i++)
            {
                copied[i] = graphic[i];
                copied[i].Position += new Vector3(offsets[copy], 0);
                copied[i].Color = PackedColor.MultiplyAlpha(tint, graphic[i].Color);
            }
        }
    }
}
