namespace Proj_pavik;

/// <summary>A membership that the player can buy. The rows are the week card, the month card and the platinum privilege, in this order.</summary>
/// <remarks>Nothing reads privileges.</remarks>
public sealed class MemberGiftPack : ConfigRow
{
    /// <summary>The product of the store with which the player buys the membership.</summary>
    public int pID;

    /// <summary>How many days the membership lasts, in addition to the day of the purchase.</summary>
    public int day;

    /// <summary>Pairs of item id and count.</summary>
    public int[] rewards = [];

    /// <summary>The privileges of the membership, as rows of <see cref="Privilege"/>.</summary>
    public int[] privileges = [];
}
