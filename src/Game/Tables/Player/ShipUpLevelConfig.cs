namespace Proj_pavik;

/// <summary>A level of ships of one rarity; the id is the rarity times 10000 plus the level.</summary>
/// <remarks>Nothing reads rare and level.</remarks>
public sealed class ShipUpLevelConfig : ConfigRow
{
    public int rare;
    public int level;

    /// <summary>What the next level costs: pairs of item id and count.</summary>
    public int[] consume = [];

    public int addHP;
    public int addAttack;
}
