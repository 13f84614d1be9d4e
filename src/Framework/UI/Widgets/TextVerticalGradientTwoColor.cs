namespace Ferrox;

/// <summary>Colours a whole text with a gradient from one colour at the bottom to another at the top. The middle of the gradient can be moved.</summary>
public sealed class TextVerticalGradientTwoColor : MeshEffect
{
    public Color topColor = Color.White;
    public Color bottomColor = Color.Black;

    /// <summary>The height at which the colours are mixed equally, from 0 at the bottom to 1 at the top.</summary>
    public float center = 0.5f;

    public override void Modify(UiMesh mesh)
    {
        var (bottom, top) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (ref readonly var corner in mesh.Corners)
            (bottom, top) = (Math.Min(bottom, corner.Position.Y), Math.Max(top, corner.Position.Y));
        // Avoids a division by zero for a text without height.
        var height = top > bottom ? top - bottom : 1;
        foreach (ref var corner in mesh.Corners)
            corner.Color = ColorAt((corner.Position.Y - bottom) / height);
    }

    private uint ColorAt(float share)
    {
        var (first, second) = (bottomColor.Packed, topColor.Packed);
        if (center is 0 or 1)
            return center == 0 ? first : second;
        var middle = Mix(first, second, 0.5f);
        return share < center ? Mix(first, middle, share / center) : Mix(middle, second, (share - center) / (1 - center));
    }

    private static uint Mix(uint from, uint to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return Channel(0) | Channel(8) | Channel(16) | Channel(24);

        uint Channel(int shift)
        {
            float start = from >> shift & 255;
            return (uint)(start + ((to >> shift & 255) - start) * share) << shift;
        }
    }
}
