namespace Proj_pavik;

/// <summary>Chooses an event at random, by weight.</summary>
internal static class WeightedEventPicker
{
    /// <summary>Draws one of the events; null if there is nothing to draw.</summary>
    public static ExEvent? PickRandomEvent(List<ExEvent> rows)
    {
        var total = rows.Sum(static row => row.Weight);
        if (total <= 0)
            return null;
        var rest = RandomHelper.Random(0, total - 1);
        foreach (var row in rows)
        {
            rest -= row.Weight;
            if (rest < 0)
                return row;
        }

        return null;
    }
}
