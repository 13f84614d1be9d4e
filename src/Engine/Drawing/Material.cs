namespace Pavik.Engine;

/// <summary>How something is drawn: the name of a shader, with values for it. All users share a material; to change it for one of them, copy it.</summary>
public sealed class Material : Asset
{
    public Material(string name, string shader) : base(name)
    {
        ShaderName = shader;
        ShaderDefinition = ShaderTable.Find(shader) ?? ShaderTable.Plain;
        if (ShaderDefinition.Name != shader)
            Log.Error($"The material '{name}' needs the shader '{shader}', which does not exist, so it uses the plain shader.");
    }

    public string ShaderName { get; }

    public ShaderValues ShaderValues { get; } = new();

    internal Shader ShaderDefinition { get; }

    internal PackedMaterial PackedMaterial { get; } = new();

    public Material Copy()
    {
        var copy = new Material(Name, ShaderName);
        copy.ShaderValues.Merge(ShaderValues);
        return copy;
    }
}
