namespace Proj_pavik;

/// <summary>A draw, whose id is a <see cref="UniversalDrawType"/>, or what such a draw turns into when something is guaranteed.</summary>
/// <remarks>Nothing reads name, PayNum and PayNumTen.</remarks>
public sealed class UniversalDrawConfig : ConfigRow
{
    public string name = "";

    /// <summary>The number that the draw's play counters end in.</summary>
    public int type;

    /// <summary>What <see cref="Extension"/> counts: 0 draws, 1 small guarantees, else big ones.</summary>
    public int PoolType;

    /// <summary>The pool that is drawn from at first; 0 gives nothing.</summary>
    public int DropPool;

    /// <summary>A count and the pool from then on, in turn; the last pair that is reached holds.</summary>
    public int[] Extension = [];

    /// <summary>The item that pays for it.</summary>
    public int PayId;

    public int PayNum;
    public int PayNumTen;

    /// <summary>How many items a draw brings.</summary>
    public int RewardNum;

    /// <summary>Every so many draws one is the small guarantee; 0 for never.</summary>
    public int MiniGuarantee;

    /// <summary>The row of this table that such a draw follows.</summary>
    public int MiniConfig;

    /// <summary>Every so many draws one is the big guarantee, which goes before the small one; 0 for never.</summary>
    public int BigGuarantee;

    /// <inheritdoc cref="MiniConfig"/>
    public int BigConfig;

    /// <summary>The row of <see cref="BoxRule"/> that explains it.</summary>
    public int TipId;

    /// <summary>Items that count as a small guarantee when they come by luck.</summary>
    public int[] ExtraMG = [];

    /// <summary>Items that count as a big guarantee when they come by luck.</summary>
    public int[] ExtraBG = [];
}
