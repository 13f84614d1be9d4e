/*
 * Holds one converter for each supported type, as plain objects because their generic types
 * differ, and lets Of pick the one for T.
 */
namespace Pavik.Engine;

/// <summary>The types whose values clips can change.</summary>
internal static class NumericConverters
{
    /// <summary>
    /// The count tells how many numbers matter: a float, int or bool fills all four, but only X is
    /// read back.
    /// </summary>
    private static readonly object[] All =
    [
        new NumericConverter<float>(1, static value => new(value), static numbers => numbers.X),
        new NumericConverter<int>(1, static value => new(value), static numbers => (int)MathF.Round(numbers.X)),
        new NumericConverter<bool>(1, static value => new(value ? 1 : 0), static numbers => numbers.X >= 0.5f),
        new NumericConverter<Vector2>(2, static value => new(value, 0, 0), static numbers => new(numbers.X, numbers.Y)),
        new NumericConverter<Vector3>(3, static value => new(value, 0), static numbers => new(numbers.X, numbers.Y, numbers.Z)),
        new NumericConverter<Vector4>(4, static value => value, static numbers => numbers),
        new NumericConverter<Color>(
            4, static value => new(value.R, value.G, value.B, value.A), static numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
    ];

    /// <summary>
    /// Gives null when T has no entry.
    /// </summary>
    public static NumericConverter<T>? Of<T>() => All.OfType<NumericConverter<T>>().FirstOrDefault();
}
