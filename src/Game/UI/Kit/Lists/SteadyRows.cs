namespace Proj_pavik;

/// <summary>Keeps the rows of a list where the player has seen them, though what he takes would sort them anew: the next button stays below his finger. Each page that he turns to has a new one.</summary>
internal sealed class SteadyRows
{
    private readonly List<long> places = [];

    /// <param name="sorted">The rows as somebody would see them who opens the window now.</param>
    /// <param name="placeOf">A number for each place: a row that takes over from another one has the same.</param>
    public List<T> Keep<T>(IEnumerable<T> sorted, Func<T, long> placeOf)
    {
        var rows = sorted.ToList();
        var next = 0;
        foreach (var place in rows.Select(placeOf))
        {
            var seen = places.IndexOf(place);
            // New ones come behind the row that they follow.
            if (seen < 0)
                places.Insert(seen = next, place);
            next = seen + 1;
        }

        return [.. rows.OrderBy(row => places.IndexOf(placeOf(row)))];
    }

    /// <summary>Rows that are known by their ids alone.</summary>
    public List<int> Keep(IEnumerable<int> sorted) => Keep(sorted, static id => id);
}
