namespace Proj_pavik;

/// <summary>A progress bar in the form of a runway: pairs of lamps lead into the distance, and are lit one after another, the nearest first.</summary>
public sealed class LampLane : Image
{
    private const int LampPairCount = 10;

    // The distance between two pairs, as a share of the distance between the viewer and the first pair.
    private const float LampPairSpacing = 0.36f;

    /// <summary>The width and height of the nearest lamps. They are at the lower corners of the rectangle; its upper edge is the horizon.</summary>
    [field: TemplateField]
    public float LampSize { get; set => SetAndInvalidateMesh(ref field, value); } = 190;

    protected override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is null)
            return;
        var rect = RectTransform.Rect;
        for (var i = 0; i < LampPairCount; i++)
        {
            // Each pair stands for a tenth of the fill amount, and grows brighter during that tenth.
            var brightness = Math.Clamp(FillAmount * LampPairCount - i, 0, 1);
            var nearness = 1 / (1 + LampPairSpacing * i);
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
