namespace Pavik.Engine;

/// <summary>A shader by name with its values; shared by all who use it until somebody asks for a copy.</summary>
public sealed class Material(string name, string shader) : Asset(name)
{
    public string Shader { get; } = shader;

    public ShaderValues Values { get; } = new();

    public Material Copy()
    {
        var copy = new Material(Name, Shader);
        copy.Values.Merge(Values);
        return copy;
    }
}
