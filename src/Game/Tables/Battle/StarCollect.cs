namespace Proj_pavik;

/// <summary>A level that the player reaches with a total number of stars, and the damage that it adds.</summary>
public sealed class StarCollect : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string Des = "";

    /// <summary>The total number of stars that the level needs.</summary>
    public int star;

    /// <summary>The additional damage that the player has at this level, in percent. It includes that of all lower levels.</summary>
    public int damageProve;

    /// <summary>Returns the highest level for which this number of stars is enough; null if the stars aren't enough for any level.</summary>
    public static StarCollect? FindByStars(int stars) => StarCollectDictionary.GetParamList().TakeWhile(row => row.star <= stars).LastOrDefault();
}
