namespace Pavik.Engine;

/// <summary>How finely a text's glyphs are drawn. Enlarging the text asks for more in a few steps, so that an animated one does not fill the atlas.</summary>
internal struct GlyphResolution
{
    private const float ScaleToleranceFactor = 1.1f;
    private static readonly float[] ResolutionFactors = [1, 1.5f, 2, 3, 4];

    private float maxSharpScale;

    public static float GetWorldScale(Transform transform)
    {
        var world = transform.WorldMatrix;
        return new Vector3(world.M21, world.M22, world.M23).Length();
    }

    /// <summary>Chooses how finely the glyphs of a text with this scale are drawn, as a factor of the usual detail.</summary>
    public float ChooseFactor(float scale)
    {
        foreach (var step in ResolutionFactors)
        {
            maxSharpScale = step * ScaleToleranceFactor;
            if (scale <= maxSharpScale)
                return step;
        }

        maxSharpScale = float.PositiveInfinity;
        return ResolutionFactors[^1];
    }

    /// <summary>Whether the glyphs drawn so far would look coarse at this scale.</summary>
    public readonly bool IsTooLowFor(float scale) => scale > maxSharpScale;
}
