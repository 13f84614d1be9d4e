namespace Proj_pavik;

/// <summary>What a supply box may hold.</summary>
public sealed class SupplyRewards(int key, int number, int weight)
{
    public int ItemKey = key;
    public int ItemNum = number;

    /// <summary>The chance relative to the box's other rewards.</summary>
    public int ItemWeight = weight;
}
