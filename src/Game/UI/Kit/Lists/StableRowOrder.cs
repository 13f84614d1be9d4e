namespace Proj_pavik;

/// <summary>
/// Keeps the rows of a list in place while it is open, even if they would now be sorted differently.
/// Otherwise rows would move under the player's finger after each reward. Each page that is opened needs a new instance.
/// </summary>
internal sealed class StableRowOrder
{
    private readonly List<long> rowKeys = [];

    /// <param name="sorted">The rows as they would be sorted if the window was opened now.</param>
    /// <param name="placeOf">Returns a number that identifies the place of a row. A row that replaces another one has the same number.</param>
    public List<T> KeepOrder<T>(IEnumerable<T> sorted, Func<T, long> placeOf)
    {
        var rows = sorted.ToList();
        var next = 0;
        foreach (var place in rows.Select(placeOf))
        {
            var seen = rowKeys.IndexOf(place);
            // A row that wasn't shown before is put behind the one that it follows in the sorted list.
            if (seen < 0)
            {
                seen = next;
                rowKeys.Insert(seen, place);
            }

            next = seen + 1;
        }

        return [.. rows.OrderBy(row => rowKeys.IndexOf(placeOf(row)))];
    }

    /// <summary>Keeps the rows in their places in a list that consists only of ids.</summary>
    public List<int> KeepOrder(IEnumerable<int> sorted) => KeepOrder(sorted, static id => id);
}
