using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Something that the player can upgrade step by step, such as a ship. The first step is to own it.</summary>
/// <param name="costOf">Returns the price of the level above this one, as item and count in turn, or null if there is no higher level.</param>
/// <param name="addTo">Adds what the upgrade gives the player at a level.</param>
/// <param name="limit">The highest level that is open now.</param>
internal sealed class Growth(Func<int, int[]?> costOf, Action<int, PropertiesDic> addTo, Func<int> limit)
{
    public int Level { get; private set; }

    public void AddPropertiesTo(PropertiesDic sum)
    {
        if (Level > 0)
            addTo(Level, sum);
    }

    /// <summary>Returns how many of an item the next level costs, or 0 if the player can't buy a higher level now.</summary>
    public int GetNextCost(int item)
    {
        if (Level <= 0 || Level >= limit() || costOf(Level) is not { } cost)
            return 0;
        return cost.Chunk(2).FirstOrDefault(pair => pair[0] == item)?[1] ?? 0;
    }

    /// <summary>Adds a level without a price.</summary>
    public void RaiseLevel() => Level++;

    public bool TryBuyLevel(Dictionary<int, double> bag)
    {
        if (Level >= limit() || costOf(Level) is not { } cost)
            return false;
        var pairs = cost.Chunk(2).ToList();
        if (pairs.Exists(pair => bag.GetValueOrDefault(pair[0]) < pair[1]))
            return false;
        foreach (var pair in pairs)
            bag[pair[0]] -= pair[1];
        Level++;
        return true;
    }
}
