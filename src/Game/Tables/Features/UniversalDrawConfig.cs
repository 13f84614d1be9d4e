namespace Proj_pavik;

/// <summary>A kind of random draw; the id is a <see cref="UniversalDrawType"/>. Rows with other ids are for draws with a guaranteed item.</summary>
/// <remarks>Nothing reads name, PayNum and PayNumTen.</remarks>
public sealed class UniversalDrawConfig : ConfigRow
{
    public string name = "";

    /// <summary>The number at the end of the names of the draw's counters.</summary>
    public int type;

    /// <summary>
    /// What <see cref="Extension"/> counts:
    /// 0 for all draws, 1 for those with the small guarantee, any other number for those with the big one.
    /// </summary>
    public int PoolType;

    /// <summary>The pool from which the game draws items, until <see cref="Extension"/> names another one. With 0, the player gets nothing.</summary>
    public int DropPool;

    /// <summary>Pools that the game uses later: pairs of a number of draws (see <see cref="PoolType"/>) and the pool from then on.</summary>
    public int[] Extension = [];

    /// <summary>The item with which the player pays.</summary>
    public int PayId;

    public int PayNum;
    public int PayNumTen;

    /// <summary>How many items the player gets with one draw.</summary>
    public int RewardNum;

    /// <summary>After how many draws the player gets the small guarantee, a draw with better items; 0 for never.</summary>
    public int MiniGuarantee;

    /// <summary>The row of this table that the game uses for a draw with the small guarantee.</summary>
    public int MiniConfig;

    /// <summary>
    /// After how many draws the player gets the big guarantee, a draw with the best items; 0 for never.
    /// If both guarantees are due, the player gets only the big one.
    /// </summary>
    public int BigGuarantee;

    /// <summary>The row of this table that the game uses for a draw with the big guarantee.</summary>
    public int BigConfig;

    /// <summary>The row of <see cref="BoxRule"/> that describes the draw to the player.</summary>
    public int TipId;

    /// <summary>If a normal draw brings one of these items, it counts as the small guarantee, and the count of draws for that starts again.</summary>
    public int[] ExtraMG = [];

    /// <summary>If a normal draw brings one of these items, it counts as the big guarantee, and the count of draws for that starts again.</summary>
    public int[] ExtraBG = [];
}
