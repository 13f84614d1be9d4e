namespace Pavik.Gallery;

/// <summary>What can be seen of an object in one frame.</summary>
/// <param name="MinCorner">The lower left corner of the visible area, in the scene's units.</param>
/// <param name="MaxCorner">The upper right corner of the visible area.</param>
/// <param name="OpacityWeightedArea">How much there is to see: the area of everything that is drawn, multiplied by its opacity.</param>
/// <param name="ContentHash">A number that is the same for frames that look the same.</param>
internal readonly record struct FrameVisibility(int FrameNumber, Vector2 MinCorner, Vector2 MaxCorner, float OpacityWeightedArea, int ContentHash)
{
    public const int VerticesPerQuad = 4;

    private const byte MinAlpha = 8;

    // In drawings with this effect, the corners hold the colour of a hit and not that of the picture, so their opacity doesn't count.
    private const byte TonedEffectId = 1;

    public static FrameVisibility Measure(ReadOnlySpan<Vertex> corners, int frame)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var light = 0f;
        var picture = new HashCode();
        for (var i = 0; i < corners.Length; i += VerticesPerQuad)
        {
            var alpha = (byte)(corners[i].Kind >> 8) == TonedEffectId ? byte.MaxValue : corners[i].Color >> 24;
            if (alpha < MinAlpha)
                continue;
            foreach (ref readonly var corner in corners.Slice(i, VerticesPerQuad))
            {
                var place = new Vector2(corner.Position.X, corner.Position.Y);
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
                picture.Add(HashCode.Combine(corner.Position, corner.Uv, corner.Color));
            }

            light += alpha * Vector3.Cross(corners[i + 1].Position - corners[i].Position, corners[i + 2].Position - corners[i].Position).Length();
        }

        return new FrameVisibility(frame, low, high, light, picture.ToHashCode());
    }
}
