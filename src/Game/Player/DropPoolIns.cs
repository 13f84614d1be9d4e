using System.Diagnostics.CodeAnalysis;

namespace Proj_pavik;

/// <summary>A lottery among the rows of one pool, with dice of its own.</summary>
public sealed class DropPoolIns
{
    private const int SeedBytes = 8;
    private const int SmallTotal = 999;
    private const int MiddleTotal = 9999;

    private readonly int[] weights;
    private RandomNumbers dice;

    public DropPoolIns(int poolId, IReadOnlyCollection<DropPool> rows)
    {
        PoolId = poolId;
        RowIds = [.. rows.Select(static row => row.id)];
        weights = [.. rows.Select(static row => Math.Max(0, row.weight))];
        TotalWeight = (int)Math.Min(weights.Sum(static weight => (long)weight), int.MaxValue);
        // The first row also wins the lowest number of all: with small weights that must not count.
        WeightScale = TotalWeight switch { <= SmallTotal => 1000, <= MiddleTotal => 100, _ => 1 };
        if (rows.Any(static row => row.weight < 0))
            Log.Error($"进入了设计意外的逻辑 掉落出错:{PoolId}");
        ResetRandom();
    }

    public int PoolId { get; }

    /// <summary>In the order of the table.</summary>
    public int[] RowIds { get; }

    public int TotalWeight { get; }

    /// <summary>The steps in which one unit of weight is drawn.</summary>
    public int WeightScale { get; }

    /// <summary>The id of a row; that of the first when none has a weight.</summary>
    /// <param name="given">In place of the lottery's own dice.</param>
    public int GetOne(RandomNumbers? given = null)
    {
        if (given is null && DropPoolManager.IsSeedOld)
            ResetRandom();
        long rest = (given ?? dice).Range(0, WeightScale * TotalWeight);
        var row = 0;
        while ((rest -= (long)WeightScale * weights[row]) > 0)
            row++;
        return RowIds[row];
    }

    /// <summary>Nobody can work out the next draws from those before.</summary>
    [MemberNotNull(nameof(dice))]
    public void ResetRandom() => dice = Utils_Random.GetNewRandom(SeedBytes);
}
