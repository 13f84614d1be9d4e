namespace Proj_pavik;

/// <summary>Draws the same sprite several times side by side, for lamps, steps or stars. All of them are one mesh.</summary>
public sealed class SpriteRow : Graphic
{
    [field: TemplateField]
    public Sprite? Sprite { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The number of places in the row, which is centred in the rectangle.</summary>
    [field: TemplateField]
    public int PlaceCount { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The first place that is filled.</summary>
    [field: TemplateField]
    public int FilledStart { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The first place after those that are filled.</summary>
    [field: TemplateField]
    public int FilledEnd { get; set => SetAndInvalidateMesh(ref field, value); } = int.MaxValue;

    /// <summary>The distance between two sprites, as a multiple of the rectangle's height.</summary>
    [field: TemplateField]
    public float Spacing { get; set => SetAndInvalidateMesh(ref field, value); } = 1;

    public override Texture? MainTexture => Sprite?.Texture;

    protected override void BuildMesh(UiMesh mesh)
    {
        if (Sprite is null)
            return;
        var rect = RectTransform.Rect;
        var size = new Vector2(rect.Height * Sprite.Size.X / Sprite.Size.Y, rect.Height);
        var step = Spacing * rect.Height;
        var left = rect.Center.X - ((PlaceCount - 1) * step + size.X) / 2;
        for (var i = FilledStart; i < Math.Min(FilledEnd, PlaceCount); i++)
            mesh.AddQuad(new Rect(left + i * step, rect.Y, size.X, size.Y), Sprite.UvMin, Sprite.UvMax, Color);
    }
}
