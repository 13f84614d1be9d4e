/*
 * Finds the blending function for a type in a fixed table.
 */
namespace Pavik.Engine;

/// <summary>Interpolates between two values, for every type that can be tweened.</summary>
internal static class Interpolation
{
    /// <summary>
    /// Shares may lie outside 0 to 1, as some easings overshoot. The int entry subtracts in double
    /// to avoid overflow, and rounds halves to even: 0 to 5 at 0.5 gives 2.
    /// </summary>
    private static readonly Dictionary<Type, Delegate> FunctionsByType = new()
    {
        [typeof(float)] = static (float from, float to, float share) => from + (to - from) * share,
        [typeof(int)] = static (int from, int to, float share) => (int)Math.Round(from + (to - (double)from) * share),
        [typeof(Vector2)] = (Func<Vector2, Vector2, float, Vector2>)Vector2.Lerp,
        [typeof(Vector3)] = (Func<Vector3, Vector3, float, Vector3>)Vector3.Lerp,
        [typeof(Vector4)] = (Func<Vector4, Vector4, float, Vector4>)Vector4.Lerp,
        [typeof(Quaternion)] = Quaternion.Slerp,
        [typeof(Color)] = Color.Lerp,
    };

    /// <summary>
    /// The cast needs each entry's delegate to match its key type exactly.
    /// </summary>
    public static Func<T, T, float, T> GetFunction<T>() => FunctionsByType.TryGetValue(typeof(T), out var mix)
        ? (Func<T, T, float, T>)mix
        : throw new NotSupportedException($"A {typeof(T).Name} cannot be tweened. Tween a number, and calculate the value from this number.");
}
