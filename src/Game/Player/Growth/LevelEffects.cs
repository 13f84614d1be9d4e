namespace Proj_pavik;

/// <summary>What ships and wingmen gain at certain levels.</summary>
public static class LevelEffects
{
    /// <summary>How many there are at that level; the levels that unlock them rise.</summary>
    public static int Count(int[] unlock, int level)
    {
        var count = 0;
        while (count < unlock.Length && unlock[count] <= level)
            count++;
        return count;
    }

    public static void AddTo(PropertiesDic properties, EquipmentProperties[] effects, int[] unlock, int level)
    {
        foreach (var effect in effects.AsSpan(0, Math.Min(effects.Length, Count(unlock, level))))
            properties.Add(effect);
    }
}
