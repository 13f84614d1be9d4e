/*
 * Turns a sprite and its settings into either one quad or a mesh, and hands that to the draw list.
 * Setters only mark the shape as stale and drop the cached picture; the next Draw with a sprite
 * rebuilds it, so several changes cost one rebuild. Whether mesh is null tells Draw which of the
 * two shapes is current.
 */
namespace Pavik.Engine;

/// <summary>Draws a sprite in the scene.</summary>
public sealed class SpriteRenderer : Renderer
{
    private LocalQuad localQuad;
    private UiMesh? mesh;
    /// <summary>
    /// Starts true so that the first Draw builds the shape even if no setter ran.
    /// </summary>
    private bool isMeshStale = true;

    [field: TemplateField]
    public Sprite? Sprite { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public Color Color { get; set => SetAndInvalidateMesh(ref field, value); } = Color.White;

    /// <summary>Whether left and right are mirrored about the pivot.</summary>
    [field: TemplateField]
    public bool IsFlippedX { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public bool IsFlippedY { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public ImageKind Kind { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The size in the object's own units; zero uses the sprite's own size.</summary>
    [field: TemplateField]
    public Vector2 Size { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public ImageFillMethod FillMethod { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public FillOrigin FillOrigin { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public bool IsClockwise { get; set => SetAndInvalidateMesh(ref field, value); } = true;

    /// <summary>The share of a filled sprite that is shown, from 0 to 1.</summary>
    [field: TemplateField]
    public float FillAmount { get; set => SetAndInvalidateMesh(ref field, value); } = 1;

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (Sprite is not { } sprite)
            return;
        if (isMeshStale)
            RebuildMesh(sprite);
        if (mesh is null)
        {
            list.AddPicture(world, localQuad, sprite.Texture, PackedMaterial);
            CachePictureIfPossible(sprite.Texture, localQuad);
        }
        else if (mesh.CornerCount > 0)
        {
            // A mesh without corners is skipped, and only the quad above is offered for caching.
            list.AddMesh(mesh, world, sprite.Texture, PackedMaterial);
        }
    }

    private void RebuildMesh(Sprite sprite)
    {
        isMeshStale = false;
        // Places the pivot at the origin: size (2, 4) with pivot (0.5, 0.5) gives a corner at (-1,
        // -2). Only a size of zero in both directions falls back to the sprite's own.
        var area = Size == Vector2.Zero ? sprite.Bounds : new Rect(-Size.X * sprite.Pivot.X, -Size.Y * sprite.Pivot.Y, Size.X, Size.Y);
        var flip = new Vector2(IsFlippedX ? -1 : 1, IsFlippedY ? -1 : 1);
        if (Kind == ImageKind.Simple)
        {
            mesh = null;
            // Mirrors through negative sizes: x -0.5 and width 2 become 0.5 and -2, so the quad
            // runs from 0.5 back to -1.5 while the texture coordinates stay as they are.
            area = new Rect(area.X * flip.X, area.Y * flip.Y, area.Width * flip.X, area.Height * flip.Y);
            localQuad = new LocalQuad(area, sprite.UvMin, sprite.UvMax, Color.PackedRgba);
            return;
        }

        mesh ??= new UiMesh();
        mesh.Clear();
        // The fill share is limited only here; the property keeps what was set, so 1.5 reads back
        // as 1.5 but fills as 1.
        new ImageShape(sprite, area, 1, Color)
        {
            Kind = Kind,
            FillMethod = FillMethod,
            FillOrigin = FillOrigin,
            IsClockwise = IsClockwise,
            FillAmount = Math.Clamp(FillAmount, 0, 1),
        }.BuildMesh(mesh);
        // The shape was built from the unflipped area, so its corners are mirrored afterwards,
        // about the pivot at the origin; z stays unchanged.
        foreach (ref var corner in mesh.Corners)
            corner.Position *= new Vector3(flip, 1);
    }

    private void SetAndInvalidateMesh<T>(ref T field, T value)
    {
        field = value;
        isMeshStale = true;
        InvalidateCachedPicture();
    }
}
