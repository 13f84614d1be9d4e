namespace Proj_pavik;

/// <summary>A lottery among the rows of one pool.</summary>
public sealed class DropPoolIns(DropPool[] rows)
{
    private readonly int totalWeight = rows.Sum(static row => row.weight);

    /// <summary>The first row when none has a weight.</summary>
    public DropPool GetOne()
    {
        var rest = Utils_Random.GetRandom(1, totalWeight);
        return rows.FirstOrDefault(row => (rest -= row.weight) <= 0) ?? rows[0];
    }
}
