namespace Pavik.Engine;

/// <summary>
/// Shows other renderers only inside, or only outside, the opaque part of a sprite.
/// It affects those that ask for it, see <see cref="Renderer.MaskInteraction"/>.
/// </summary>
public sealed class SpriteMask : Renderer
{
    [field: TemplateField]
    public Sprite? Sprite { get; set; }

    /// <summary>Whether the mask only affects renderers between the back and the front place in the drawing order, and not all.</summary>
    [field: TemplateField]
    public bool HasSortingRange { get; set; }

    [field: TemplateField]
    public string FrontSortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>The highest sorting order in the front layer that is still masked.</summary>
    [field: TemplateField]
    public int FrontSortingOrder { get; set; }

    [field: TemplateField]
    public string BackSortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>The highest sorting order in the back layer that is not masked yet.</summary>
    [field: TemplateField]
    public int BackSortingOrder { get; set; }

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        if (Sprite is null)
            return;
        var begin = 0ul;
        var end = ulong.MaxValue;
        if (HasSortingRange)
        {
            begin = SortKeyCalculator.GetSortKeyAfter(SortKeyCalculator.GetPriority(BackSortingLayer, BackSortingOrder));
            end = SortKeyCalculator.GetSortKeyAfter(SortKeyCalculator.GetPriority(FrontSortingLayer, FrontSortingOrder));
        }

        list.AddSpriteMask(world, new LocalQuad(Sprite.Bounds, Sprite.UvMin, Sprite.UvMax, PackedColor.White), Sprite.Texture, begin, end);
    }
}
