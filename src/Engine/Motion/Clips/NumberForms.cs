/*
 * Looks up, by type alone, the pair of functions that turns a value into a Vector4 and back.
 */
namespace Pavik.Engine;

/// <summary>The types whose values clips can change.</summary>
internal static class NumberForms
{
    /// <summary>
    /// An int or bool can come back from a number in between: 1.6 gives the int 2, and a bool is
    /// true from 0.5 on.
    /// </summary>
    private static readonly object[] All =
    [
        new NumberForm<float>(1, static value => new(value), static numbers => numbers.X),
        new NumberForm<int>(1, static value => new(value), static numbers => (int)MathF.Round(numbers.X)),
        new NumberForm<bool>(1, static value => new(value ? 1 : 0), static numbers => numbers.X >= 0.5f),
        new NumberForm<Vector2>(2, static value => new(value, 0, 0), static numbers => new(numbers.X, numbers.Y)),
        new NumberForm<Vector3>(3, static value => new(value, 0), static numbers => new(numbers.X, numbers.Y, numbers.Z)),
        new NumberForm<Vector4>(4, static value => value, static numbers => numbers),
        new NumberForm<Color>(4, static value => new(value.R, value.G, value.B, value.A), static numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W)),
    ];

    /// <summary>
    /// Matches T exactly and gives null without an entry; an enum gets none, although int has one.
    /// </summary>
    public static NumberForm<T>? Of<T>() => All.OfType<NumberForm<T>>().FirstOrDefault();
}
