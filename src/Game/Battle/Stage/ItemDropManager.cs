namespace Proj_pavik;

/// <summary>What falls out of a battle.</summary>
public sealed class ItemDropManager : SingletonComponent<ItemDropManager>
{
    /// <summary>One item, with a chance in proportion to its weight; the first when none has a weight.</summary>
    public static UserItemData CalWeight(ItemDropInfo[] drops)
    {
        var rest = Randomness.Shared.Range(0, drops.Sum(static drop => drop.Weight));
        var drawn = Math.Max(0, Array.FindIndex(drops, drop => (rest -= drop.Weight) < 0));
        return drawn < drops.Length ? new UserItemData(drops[drawn].ItemID, drops[drawn].ItemNum) : default;
    }

    /// <summary>Makes the pickup more likely for the rest of the wave.</summary>
    /// <param name="change">Of 10000.</param>
    [StandIn("battle stage")]
    public void AddBattleItemRate(int battleItemId, int change) { }
}
