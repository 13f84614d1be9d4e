namespace Pavik.Engine;

/// <summary>Base class of pictures, sounds, materials and similar data, which are loaded or made once and shared by all objects that use them.</summary>
public abstract class Asset(string name = "")
{
    public string Name { get; set; } = name;

    public override string ToString() => $"{Name} ({GetType().Name})";
}
