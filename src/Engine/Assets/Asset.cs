namespace Pavik.Engine;

/// <summary>Something loaded or made once and shared by all who refer to it.</summary>
public abstract class Asset(string name = "")
{
    public string Name { get; set; } = name;

    public override string ToString() => $"{Name} ({GetType().Name})";
}
