using System.Globalization;

namespace Proj_pavik;

/// <summary>Reads vectors and lists from texts like "(1.5,2,-3)"; several stand between bars.</summary>
/// <remarks>What is no number, or has too few parts, is an error of the caller.</remarks>
public static class TypeCconversion
{
    public static Vector2 PraseStringToVector2(string? text)
        => PraseStringToFloatArray(text) is { } parts ? new Vector2(parts[0], parts[1]) : Vector2.Zero;

    public static Vector3 PraseStringToVector3(string? text)
        => PraseStringToFloatArray(text) is { } parts ? new Vector3(parts[0], parts[1], parts[2]) : Vector3.Zero;

    /// <summary>From angles in degrees.</summary>
    public static Quaternion PraseStringToQuaternion(string? text) => Rotations.FromEuler(PraseStringToVector3(text));

    public static int[]? PraseStringToIntArray(string? text) => Split<int>(text);

    public static float[]? PraseStringToFloatArray(string? text) => Split<float>(text);

    public static Vector3[]? PraseStringToVector3Array(string? text)
        => PraseStringToArray(text) is { } vectors ? Array.ConvertAll(vectors, PraseStringToVector3) : null;

    public static string[]? PraseStringToArray(string? text) => string.IsNullOrEmpty(text) ? null : text.Split(GlobalConst.HASC);

    private static T[]? Split<T>(string? text) where T : IParsable<T> => string.IsNullOrEmpty(text)
        ? null
        : Array.ConvertAll(text.Trim('(', ')').Split(GlobalConst.HAVSC), static part => T.Parse(part, CultureInfo.InvariantCulture));
}
