using System.Globalization;

namespace Proj_pavik;

/// <summary>Reads vectors and lists of numbers from texts such as "(1.5,2,-3)". Several vectors in one text are separated by "|".</summary>
/// <remarks>The methods throw if a part isn't a number, or if parts are missing.</remarks>
public static class TypeCconversion
{
    public static Vector2 PraseStringToVector2(string? text)
        => PraseStringToFloatArray(text) is { } parts ? new Vector2(parts[0], parts[1]) : Vector2.Zero;

    public static Vector3 PraseStringToVector3(string? text)
        => PraseStringToFloatArray(text) is { } parts ? new Vector3(parts[0], parts[1], parts[2]) : Vector3.Zero;

    /// <summary>Reads a rotation from three angles in degrees.</summary>
    public static Quaternion PraseStringToQuaternion(string? text) => Rotations.FromEuler(PraseStringToVector3(text));

    public static int[]? PraseStringToIntArray(string? text) => ParseArray<int>(text);

    public static float[]? PraseStringToFloatArray(string? text) => ParseArray<float>(text);

    public static Vector3[]? PraseStringToVector3Array(string? text)
        => PraseStringToArray(text) is { } vectors ? Array.ConvertAll(vectors, PraseStringToVector3) : null;

    public static string[]? PraseStringToArray(string? text) => string.IsNullOrEmpty(text) ? null : text.Split(GlobalConst.HASC);

    private static T[]? ParseArray<T>(string? text) where T : IParsable<T> => string.IsNullOrEmpty(text)
        ? null
        : Array.ConvertAll(text.Trim('(', ')').Split(GlobalConst.HAVSC), static part => T.Parse(part, CultureInfo.InvariantCulture));
}
