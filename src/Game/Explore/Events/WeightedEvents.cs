namespace Proj_pavik;

/// <summary>Draws events, each as likely as its weight says.</summary>
internal static class WeightedEvents
{
    /// <summary>None when there is nothing to draw.</summary>
    public static ExEvent? Draw(List<ExEvent> rows)
    {
        var total = rows.Sum(static row => row.Weight);
        if (total <= 0)
            return null;
        var rest = RandomHelper.Random(0, total - 1);
        return rows.Find(row => (rest -= row.Weight) < 0);
    }
}
