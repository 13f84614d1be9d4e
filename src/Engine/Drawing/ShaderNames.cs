namespace Pavik.Engine;

/// <summary>The shaders that a material can name.</summary>
public static class ShaderNames
{
    public const string Plain = "Plain";
}
