/*
 * Turns a sprite and its area into quads. Each axis is split into bands, and each crossing of a
 * column and a row gives one quad; radial fills go to RadialFill instead.
 */
namespace Pavik.Engine;

/// <summary>Everything that decides which quads show a sprite, in the interface and in the scene.</summary>
/// <param name="UnitsPerSpriteUnit">How many units of the image's space one unit of the sprite takes, in parts that are not stretched, such as borders.</param>
internal readonly record struct ImageShape(Sprite? Sprite, Rect Area, float UnitsPerSpriteUnit, Color Color)
{
    public ImageKind Kind { get; init; }

    public bool FillsCenter { get; init; } = true;

    public ImageFillMethod FillMethod { get; init; }

    public FillOrigin FillOrigin { get; init; }

    public bool IsClockwise { get; init; } = true;

    public float FillAmount { get; init; } = 1;

    public void BuildMesh(UiMesh mesh)
    {
        // Holds for every kind, not only filled images: at 0 no quad is added.
        if (FillAmount <= 0)
            return;
        Span<ImageBand> columns = stackalloc ImageBand[ImageBand.MaxCount];
        Span<ImageBand> rows = stackalloc ImageBand[ImageBand.MaxCount];
        columns = columns[..ImageBand.SplitIntoBands(columns, this, axis: 0)];
        rows = rows[..ImageBand.SplitIntoBands(rows, this, axis: 1)];
        // Filled images have one band per axis, so index 0 is the whole image. With 0.25 from the
        // right, a column from 0 to 200 shrinks to 150 to 200, and its texture range likewise.
        if (Kind == ImageKind.Filled)
        {
            if (FillMethod is not (ImageFillMethod.Horizontal or ImageFillMethod.Vertical))
            {
                RadialFill.BuildMesh(mesh, columns[0], rows[0], this);
                return;
            }

            if (FillMethod == ImageFillMethod.Horizontal)
                columns[0] = columns[0].WithFillAmount(FillAmount, FillOrigin == FillOrigin.Right);
            else
                rows[0] = rows[0].WithFillAmount(FillAmount, FillOrigin == FillOrigin.Top);
        }

        mesh.ReserveCorners(rows.Length * columns.Length * 4);
        // Only crossings of two middle bands are left out: a sliced 3 by 3 grid without its centre
        // gives 8 quads. Simple and filled bands are never middle, so FillsCenter does not affect
        // them.
        foreach (var row in rows)
            foreach (var column in columns)
                if (FillsCenter || !row.IsMiddle || !column.IsMiddle)
                    mesh.AddQuad(
                        Rect.Between(new Vector2(column.Start, row.Start), new Vector2(column.End, row.End)),
                        new Vector2(column.UvStart, row.UvStart),
                        new Vector2(column.UvEnd, row.UvEnd),
                        Color);
    }
}
