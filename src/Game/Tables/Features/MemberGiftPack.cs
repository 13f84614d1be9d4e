namespace Proj_pavik;

/// <summary>A membership: first the week card, then the month card, then the platinum privilege.</summary>
/// <remarks>Nothing reads privileges.</remarks>
public sealed class MemberGiftPack : ConfigRow
{
    /// <summary>The product of the store.</summary>
    public int pID;

    /// <summary>How many days it lasts, beside that on which it is bought.</summary>
    public int day;

    /// <summary>Item and count, in turn.</summary>
    public int[] rewards = [];

    /// <summary>Rows of <see cref="Privilege"/>.</summary>
    public int[] privileges = [];
}
