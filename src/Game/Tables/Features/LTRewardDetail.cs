namespace Proj_pavik;

/// <summary>A reward that a gift pack for a limited time can draw.</summary>
public sealed class LTRewardDetail : ConfigRow
{
    /// <summary>1 is bought, 2 free, 3 for an advert; others are never drawn.</summary>
    public int purchaseType;

    /// <summary>Diamonds for one that is bought.</summary>
    public int price;

    /// <summary>The weight in the draw of its type.</summary>
    public int packWeight;

    /// <summary>Item and count, in turn.</summary>
    public int[] packDetail = [];

    /// <summary>The mission that must have been passed; -1 for none.</summary>
    public int minLimit;

    /// <summary>The mission that must not have been passed yet; -1 for none.</summary>
    public int maxLimit;
}
