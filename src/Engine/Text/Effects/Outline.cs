/*
 * Surrounds a graphic with eight shifted copies through the inherited AddCopies, so the mesh grows
 * to nine times its corners.
 */
namespace Pavik.Engine;

/// <summary>A rim around the graphic, made of copies in all directions.</summary>
public sealed class Outline : MeshCopyEffect
{
    /// <summary>
    /// About 1/√2, so that diagonal copies lie as far out as straight ones: Width 2 shifts them by
    /// about (1.41, 1.41).
    /// </summary>
    private const float DiagonalFactor = 0.7071f;

    private static readonly Vector2[] Directions =
    [
        new(1, 0), new(DiagonalFactor, DiagonalFactor), new(0, 1), new(-DiagonalFactor, DiagonalFactor),
        new(-1, 0), new(-DiagonalFactor, -DiagonalFactor), new(0, -1), new(DiagonalFactor, -DiagonalFactor),
    ];

    [field: TemplateField]
    public float Width { get; set => SetAndInvalidateMesh(ref field, value); } = 2;

    public override void ModifyMesh(UiMesh mesh)
    {
        Span<Vector2> offsets = stackalloc Vector2[Directions.Length];
        for (var i = 0; i < offsets.Length; i++)
            offsets[i] = Directions[i] * Width;
        AddCopies(mesh, offsets);
    }
}
