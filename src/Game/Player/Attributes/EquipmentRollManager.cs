namespace Proj_pavik;

/// <summary>Creates new pieces of equipment, and draws and rates additional attributes.</summary>
public static class EquipmentRollManager
{
    public static EquipmentRunTimeData Generators(Equipment row)
    {
        var piece = new EquipmentRunTimeData(row);
        piece.CalRank();
        return piece;
    }

    /// <summary>Returns how good an attribute's value is: 1 for the lowest range of the pool, 2 for the next, and so on; 0 below all ranges.</summary>
    public static int GetRare(EquipmentProperties property, EquipmentRoll[] pool)
    {
        // For attributes without an entry of their own, the first entry is used.
        var entry = pool.Skip(1).FirstOrDefault(entry => entry.K == property.Key) ?? pool[0];
        return entry.ERs.TakeWhile(tier => tier.nums[0] <= property.Value).Count();
    }

    /// <summary>Draws an attribute, one of its ranges, and a value within that range. Attributes and ranges are drawn by their weights.</summary>
    public static EquipmentProperties GetRandomEquipmentProperties(EquipmentRoll[] pool)
    {
        var entry = pool[DrawWeightedIndex(pool, static entry => entry.W)];
        var tier = DrawWeightedIndex(entry.ERs, static tier => tier.W);
        var bounds = entry.ERs[tier].nums;
        return new EquipmentProperties(entry.K, Utils_Random.GetRandom(bounds[0], bounds[1] - 1), tier + 1);
    }

    private static int DrawWeightedIndex<T>(T[] entries, Func<T, int> weightOf)
    {
        var sum = entries.Sum(weightOf);
        if (sum <= 0)
            throw new ArgumentException($"None of {entries.Length} entries can be drawn: their weights add up to {sum}.", nameof(entries));
        var rest = Utils_Random.GetRandom(0, sum - 1);
        var index = 0;
        while (rest >= weightOf(entries[index]))
        {
            rest -= weightOf(entries[index]);
            index++;
        }

        return index;
    }
}
