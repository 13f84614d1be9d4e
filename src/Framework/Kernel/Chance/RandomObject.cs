namespace Ferrox;

/// <summary>An element of a weighted choice: the higher its weight, the more often it is chosen.</summary>
public abstract class RandomObject
{
    public int Weight { get; set; }
}
