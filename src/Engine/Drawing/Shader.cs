namespace Pavik.Engine;

/// <summary>One entry of the shader table: the effect that draws it and what it reads.</summary>
public sealed class Shader
{
    internal Shader(string name, ShaderEffect effect, params ShaderPlace[] places) => (Name, Effect, Places) = (name, effect, places);

    public string Name { get; }

    internal ShaderEffect Effect { get; }

    internal ShaderPlace[] Places { get; }

    internal CornerData CornerData { get; init; }

    /// <summary>The names under which materials may give a second texture.</summary>
    internal string[] SecondTexture { get; init; } = [];

    /// <summary>1 adds light instead of covering what is behind; a material's own value comes first.</summary>
    internal float Additive { get; init; }

    /// <summary>Whether it has a place for the value; a tint or texture placement that has none is worked into the corners.</summary>
    internal bool Reads(string name)
    {
        // Asked whenever a value changes, which for beams and bars is every frame.
        foreach (var place in Places)
            if (place.Name == name)
                return true;
        return false;
    }
}
