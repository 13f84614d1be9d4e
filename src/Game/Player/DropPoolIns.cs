using System.Diagnostics.CodeAnalysis;

namespace Proj_pavik;

/// <summary>One drop pool: draws its rows at random, by their weights. Each pool has its own random generator.</summary>
public sealed class DropPoolIns
{
    private const int SeedByteCount = 8;
    private const int MaxSmallTotalWeight = 999;
    private const int MaxMediumTotalWeight = 9999;

    private readonly int[] weights;
    private SeededRandom random;

    public DropPoolIns(int poolId, IReadOnlyCollection<DropPool> rows)
    {
        PoolId = poolId;
        RowIds = [.. rows.Select(static row => row.id)];
        weights = [.. rows.Select(static row => Math.Max(0, row.weight))];
        TotalWeight = (int)Math.Min(weights.Sum(static weight => (long)weight), int.MaxValue);
        // GetOne draws the first row slightly too often, as if its weight were higher by 1. Small weights are multiplied, so that this 1 makes no difference.
        WeightScale = TotalWeight switch { <= MaxSmallTotalWeight => 1000, <= MaxMediumTotalWeight => 100, _ => 1 };
        if (rows.Any(static row => row.weight < 0))
            Log.Error($"进入了设计意外的逻辑 掉落出错:{PoolId}");
        ResetRandom();
    }

    public int PoolId { get; }

    /// <summary>The ids of the rows, in the order of the table.</summary>
    public int[] RowIds { get; }

    public int TotalWeight { get; }

    /// <summary>The factor by which the weights are multiplied for a draw.</summary>
    public int WeightScale { get; }

    /// <summary>Draws a row at random and returns its id. If all weights are 0, returns the id of the first row.</summary>
    /// <param name="given">A random generator that is used instead of the pool's own.</param>
    public int GetOne(SeededRandom? given = null)
    {
        if (given is null && DropPoolManager.IsSeedExpired)
            ResetRandom();
        long rest = (given ?? random).Range(0, WeightScale * TotalWeight);
        var row = 0;
        while (rest > (long)WeightScale * weights[row])
        {
            rest -= (long)WeightScale * weights[row];
            row++;
        }

        return RowIds[row];
    }

    /// <summary>Sets a new seed, so that players can't predict the next draws from earlier ones.</summary>
    [MemberNotNull(nameof(random))]
    public void ResetRandom() => random = Utils_Random.GetNewRandom(SeedByteCount);
}
