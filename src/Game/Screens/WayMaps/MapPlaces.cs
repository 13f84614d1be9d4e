namespace Proj_pavik;

/// <summary>Where levels or voyages stand on their way. All of them are moved by as much as keeps depths small, however far it goes.</summary>
/// <param name="rows">Ids that follow one another, each with its place by x, y and z.</param>
internal sealed class MapPlaces(IReadOnlyList<(int Id, float[] Place)> rows)
{
    private const int EndlessLevels = 200_000;
    private const int Stretch = 1500;
    private const int Margin = 100;
    private const int TooDeep = 3000;

    private int? shift;
    private bool isShiftChosen;

    public int Count => rows.Count;

    public int LastLevel => rows.Count > 0 ? rows[^1].Id : EndlessLevels;

    /// <summary>Its place in the list, which may lie outside.</summary>
    public static int SlotOf(int level) => level % EndlessLevels - 1;

    public bool Contains(int level) => rows.Count > 0 && level >= rows[0].Id && level <= rows[^1].Id && SlotOf(level) < rows.Count;

    /// <summary>The next place that is asked for says by how much all are moved.</summary>
    public void Begin() => (shift, isShiftChosen) = (null, false);

    /// <summary>None, and one log line, for a row without a place.</summary>
    public Vector3? Find(int slot)
    {
        if (rows[slot].Place is not [var x, var y, var z, ..])
        {
            Log.Error($"{rows[slot].Id} has no place on its map, so its marker stays away.");
            return null;
        }

        if (shift is null)
        {
            var stretch = (int)z / Stretch * Stretch;
            isShiftChosen = stretch != 0;
            shift = isShiftChosen ? stretch + Margin : 0;
        }

        if (MathF.Abs(z) >= TooDeep && !isShiftChosen)
            shift = -Stretch;
        return new Vector3(x, y, z - shift.Value);
    }
}
