namespace Ferrox;

/// <summary>Colours a whole text with a gradient from one colour at the bottom to another at the top. The middle of the gradient can be moved.</summary>
public sealed class TextVerticalGradientTwoColor : MeshEffect
{
    public Color topColor = Color.White;
    public Color bottomColor = Color.Black;

    /// <summary>The height at which the colours are mixed equally, from 0 at the bottom to 1 at the top.</summary>
    public float center = 0.5f;

    public override void ModifyMesh(UiMesh mesh)
    {
        var (bottom, top) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (ref readonly var corner in mesh.Corners)
            (bottom, top) = (Math.Min(bottom, corner.Position.Y), Math.Max(top, corner.Position.Y));
        // Avoids a division by zero for a text without height.
        var height = top > bottom ? top - bottom : 1;
        foreach (ref var corner in mesh.Corners)
            corner.Color = GetColorAt((corner.Position.Y - bottom) / height);
    }

    private uint GetColorAt(float share)
    {
        var (first, second) = (bottomColor.PackedRgba, topColor.PackedRgba);
        if (center is 0 or 1)
            return center == 0 ? first : second;
        var middle = LerpColor(first, second, 0.5f);
        return share < center ? LerpColor(first, middle, share / center) : LerpColor(middle, second, (share - center) / (1 - center));
    }

    private static uint LerpColor(uint from, uint to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return LerpChannel(0) | LerpChannel(8) | LerpChannel(16) | LerpChannel(24);

        uint LerpChannel(int shift)
        {
            float start = from >> shift & 255;
            return (uint)(start + ((to >> shift & 255) - start) * share) << shift;
        }
    }
}
