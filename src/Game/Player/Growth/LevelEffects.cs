namespace Proj_pavik;

/// <summary>The additional effects that ships and wingmen get at certain levels.</summary>
public static class LevelEffects
{
    /// <summary>How many effects are unlocked at this level. The list of levels has to be in rising order.</summary>
    public static int Count(int[] unlock, int level)
    {
        var count = 0;
        while (count < unlock.Length && unlock[count] <= level)
            count++;
        return count;
    }

    public static void AddUnlockedEffects(PropertiesDic properties, EquipmentProperties[] effects, int[] unlock, int level)
    {
        foreach (var effect in effects.AsSpan(0, Math.Min(effects.Length, Count(unlock, level))))
            properties.Add(effect);
    }
}
