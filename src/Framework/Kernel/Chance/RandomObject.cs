namespace Ferrox;

/// <summary>Something that is drawn more often the more it weighs.</summary>
public abstract class RandomObject
{
    public int Weight { get; set; }
}
