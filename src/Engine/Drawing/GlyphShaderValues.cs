namespace Pavik.Engine;

/// <summary>
/// Tells the text shader which part of the texture shows each glyph:
/// the quads are larger, to have room for the outline, and the texture's other glyphs must not show there.
/// </summary>
internal static class GlyphShaderValues
{
    public static void Add(ReadOnlySpan<GlyphArea> glyphs, Span<Vertex> corners, PackedMaterial material, DrawList list)
    {
        for (var i = 0; i < glyphs.Length; i++)
        {
            var glyph = glyphs[i];
            var area = new Vector4(glyph.UvMin, glyph.UvMax.X, glyph.UvMax.Y);
            var quad = corners.Slice(i * 4, 4);
            var values = list.AddShaderValues(material, area, out var place);

            // How far the quad reaches beyond the glyph, in texture coordinates: this is the width of the outline.
            var lowest = Vector2.Min(quad[0].Uv, quad[2].Uv);
            values[^1] = new Vector4(area.X - lowest.X, area.Y - lowest.Y, glyph.IsShadow ? -1 : 0, 0);
            foreach (ref var corner in quad)
                corner.ValuesIndex = place;
        }
    }
}
