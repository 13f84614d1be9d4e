namespace Proj_pavik;

/// <summary>A reward that can be drawn for a surprise gift, which is offered for a limited time.</summary>
public sealed class LTRewardDetail : ConfigRow
{
    /// <summary>How the player gets the reward: 1 for diamonds, 2 for free, 3 for watching an advertisement. No other row is ever drawn.</summary>
    public int purchaseType;

    /// <summary>The price in diamonds, for a reward that the player has to buy.</summary>
    public int price;

    /// <summary>The weight with which the reward is drawn among those of the same type.</summary>
    public int packWeight;

    /// <summary>Pairs of item id and count.</summary>
    public int[] packDetail = [];

    /// <summary>The mission that the player must have won; -1 for none.</summary>
    public int minLimit;

    /// <summary>The mission that the player must not have won yet; -1 for none.</summary>
    public int maxLimit;
}
