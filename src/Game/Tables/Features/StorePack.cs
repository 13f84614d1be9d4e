namespace Proj_pavik;

/// <summary>A pack in one of the stores that also sell a week card. With the card, the player gets each pack of the store once a day.</summary>
public abstract class StorePack : ConfigRow
{
    /// <summary>The product with which players who have no week card can buy the pack.</summary>
    public int pId;

    /// <summary>The key of a localised text.</summary>
    public string Title = "";

    /// <summary>Pairs of item id and count.</summary>
    public int[] Rewards = [];
}
