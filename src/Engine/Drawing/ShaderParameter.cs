namespace Pavik.Engine;

/// <summary>Where a named value stands among the sixteen numbers that a shader gets, and its default.</summary>
internal readonly record struct ShaderParameter(string Name, int FirstIndex, int Count, Vector4 Default)
{
    public static ShaderParameter CreateNumber(string name, int first, float initial = 0) => new(name, first, 1, new Vector4(initial, 0, 0, 0));

    public static ShaderParameter CreateVector(string name, int first, Vector4 initial = default) => new(name, first, 4, initial);
}
