namespace Pavik.Engine;

/// <summary>Tells the text shader about each glyph: its own part of the texture inside a quad that was enlarged around it.</summary>
internal static class GlyphValues
{
    /// <summary>Reads what the text's mesh effect left in the extra sets: lowest and highest coordinates, and -1 for a shadow.</summary>
    public static void Add(ReadOnlySpan<UiVertex> mesh, Span<Vertex> corners, PackedMaterial material, DrawList list)
    {
        for (var first = 0; first < corners.Length; first += 4)
        {
            ref readonly var glyph = ref mesh[first];
            var area = new Vector4(glyph.Uv1.X, glyph.Uv1.Y, glyph.Uv2.X, glyph.Uv2.Y);
            var quad = corners.Slice(first, 4);
            var values = list.AddValues(material, area, out var place);

            // How far the quad reaches beyond the glyph is the width of its outline, measured in the texture.
            var lowest = Vector2.Min(quad[0].Uv, quad[2].Uv);
            values[^1] = new Vector4(area.X - lowest.X, area.Y - lowest.Y, glyph.Uv3.X, 0);
            foreach (ref var corner in quad)
                corner.Values = place;
        }
    }
}
