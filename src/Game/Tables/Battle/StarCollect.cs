namespace Proj_pavik;

/// <summary>One level of the ladder that the stars of all missions climb.</summary>
public sealed class StarCollect : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string Des = "";

    /// <summary>Stars needed in all.</summary>
    public int star;

    /// <summary>Percent of damage that all levels up to this one add.</summary>
    public int damageProve;

    /// <summary>The level that so many stars have reached; none below the first.</summary>
    public static StarCollect? OfStars(int stars) => StarCollectDictionary.GetParamList().TakeWhile(row => row.star <= stars).LastOrDefault();
}
