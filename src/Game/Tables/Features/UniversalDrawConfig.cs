namespace Proj_pavik;

/// <summary>A kind of random draw. The id is a <see cref="UniversalDrawType"/>. Rows with other ids are for draws in which the player gets a guaranteed item.</summary>
/// <remarks>Nothing reads name, PayNum and PayNumTen.</remarks>
public sealed class UniversalDrawConfig : ConfigRow
{
    public string name = "";

    /// <summary>The number at the end of the names of the draw's counters.</summary>
    public int type;

    /// <summary>What the numbers in <see cref="Extension"/> count: 0 for all draws, 1 for draws with the small guarantee, any other number for draws with the big guarantee.</summary>
    public int PoolType;

    /// <summary>The pool from which the game draws items, until <see cref="Extension"/> names another one. With 0, the player gets nothing.</summary>
    public int DropPool;

    /// <summary>Other pools that the game uses later: pairs of a number of draws, and the pool from this number on. <see cref="PoolType"/> says which draws count.</summary>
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

    /// <summary>After how many draws the player gets the big guarantee, a draw with the best items; 0 for never. If both guarantees are due, the player gets the big one.</summary>
    public int BigGuarantee;

    /// <summary>The row of this table that the game uses for a draw with the big guarantee.</summary>
    public int BigConfig;

    /// <summary>The row of <see cref="BoxRule"/> that describes the draw to the player.</summary>
    public int TipId;

    /// <summary>If the player gets one of these items in a normal draw, that counts as the small guarantee, and the game starts again to count draws for it.</summary>
    public int[] ExtraMG = [];

    /// <summary>If the player gets one of these items in a normal draw, that counts as the big guarantee, and the game starts again to count draws for it.</summary>
    public int[] ExtraBG = [];
}
