namespace Proj_pavik;

/// <summary>Pairs of lamps that lead away into the distance; the image's fill amount tells how many of them burn, from the nearest on.</summary>
public sealed class LampLane : Image
{
    private const int Pairs = 10;

    // How much farther away each pair is than the one before, in distances of the first.
    private const float Step = 0.36f;

    /// <summary>The side of the nearest lamps; they stand at the lower corners of the rectangle, and the lane would end at its upper edge.</summary>
    [field: TemplateField]
    public float LampSize { get; set => Set(ref field, value); } = 190;

    protected override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is null)
            return;
        var rect = RectTransform.Rect;
        for (var i = 0; i < Pairs; i++)
        {
            // The next pair grows bright while its tenth is under way.
            var brightness = Math.Clamp(FillAmount * Pairs - i, 0, 1);
            var nearness = 1 / (1 + Step * i);
            var size = new Vector2(LampSize * nearness);
            var color = Color.WithAlpha(Color.A * brightness);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var place = new Vector2(rect.Center.X + side * rect.Width / 2 * nearness, rect.Y + (1 - nearness) * rect.Height);
                mesh.AddQuad(new Rect(place.X - size.X / 2, place.Y - size.Y / 2, size.X, size.Y), Sprite.UvMin, Sprite.UvMax, color);
            }
        }
    }
}
