namespace Proj_pavik;

/// <summary>One possible content of a supply box.</summary>
public sealed class SupplyRewards(int key, int number, int weight)
{
    public int ItemKey = key;
    public int ItemNum = number;

    /// <summary>The chance relative to the box's other rewards.</summary>
    public int ItemWeight = weight;
}
