namespace Ferrox;

/// <summary>Colours every letter of a text with a gradient of four colours from top to bottom. The upper and lower edges keep the colour of the text.</summary>
public sealed class TextVerticalGradientThreeColor : MeshEffect
{
    private const int BandsPerLetter = 5;

    /// <summary>Has no effect, like <see cref="colorBottom"/>, <see cref="MultiplyTextColor"/> and <see cref="centerPoint"/>.</summary>
    public static float CorolcenterPoint = 0.8f;

    public Color colorTop = new(1, 0, 0);
    public Color colorCenterTop = new(1, 0, 0);
    public Color colorCenter = new(0, 0, 1);
    public Color colorBottomTop = new(1, 0, 0);
    public Color colorBottom = new(0, 1, 0);
    public bool MultiplyTextColor;
    public float centerPoint = 0.3f;

    /// <summary>Multiplies the colours' channels as whole bytes. Even with white, the result is therefore a little darker.</summary>
    public static Color Multiply(Color left, Color right)
    {
        var (a, b) = (left.PackedRgba, right.PackedRgba);
        return Color.FromBytes(MultiplyChannel(0), MultiplyChannel(8), MultiplyChannel(16), MultiplyChannel(24));

        int MultiplyChannel(int shift) => (int)((a >> shift & 255) * (b >> shift & 255) >> 8);
    }

    public override void ModifyMesh(UiMesh mesh)
    {
        ReadOnlySpan<(float Height, uint Color)> cuts =
            [(0.85f, colorTop.PackedRgba), (0.5f, colorCenterTop.PackedRgba), (0.3f, colorCenter.PackedRgba), (0.1f, colorBottomTop.PackedRgba)];
        var letterCount = mesh.Quads.Length;
        mesh.AddCorners(mesh.CornerCount * (BandsPerLetter - 1));
        var quads = mesh.Quads;
        // The loop begins at the last letter. Each letter becomes several bands, which would otherwise overwrite the next letters in the array.
        for (var i = letterCount - 1; i >= 0; i--)
            CutIntoBands(quads[i], cuts, quads.Slice(i * BandsPerLetter, BandsPerLetter));
    }

    private static void CutIntoBands(UiQuad letter, ReadOnlySpan<(float Height, uint Color)> cuts, Span<UiQuad> bands)
    {
        var rest = letter;
        for (var i = 0; i < cuts.Length; i++)
        {
            var (height, color) = cuts[i];
            var left = InterpolateEdge(letter.UpperLeft, letter.LowerLeft, height, color);
            var right = InterpolateEdge(letter.UpperRight, letter.LowerRight, height, color);
            bands[i] = rest with { LowerLeft = left, LowerRight = right };
            (rest.UpperLeft, rest.UpperRight) = (left, right);
        }

        bands[^1] = rest;
    }

    // The cut lies straight below the upper corner, even in slanted letters.
    private static UiVertex InterpolateEdge(in UiVertex upper, in UiVertex lower, float height, uint color) => new()
    {
        Position = new Vector3(upper.Position.X, float.Lerp(lower.Position.Y, upper.Position.Y, height), 0),
        Uv = Vector2.Lerp(lower.Uv, upper.Uv, height),
        Color = color,
    };
}
