namespace Pavik.Engine;

/// <summary>A shader that materials can name: the effect that draws it, and the values that it reads.</summary>
public sealed class Shader
{
    internal Shader(string name, ShaderEffect effect, params ShaderParameter[] parameters)
    {
        Name = name;
        Effect = effect;
        Parameters = parameters;
    }

    public string Name { get; }

    internal ShaderEffect Effect { get; }

    internal ShaderParameter[] Parameters { get; }

    internal EngineShaderInput EngineInput { get; init; }

    /// <summary>The names under which materials may give a second texture.</summary>
    internal string[] SecondTextureNames { get; init; } = [];

    /// <summary>The share of additive light: 1 adds light instead of covering what is behind. A material's own value comes first.</summary>
    internal float AdditiveShare { get; init; }

    /// <summary>Whether the shader reads this value. If it does not read the tint or the placement of the texture, the corners are changed instead.</summary>
    internal bool ReadsValue(string name)
    {
        // A plain loop, because this runs whenever a value changes: for beams and bars in every frame.
        foreach (var parameter in Parameters)
            if (parameter.Name == name)
                return true;
        return false;
    }
}
