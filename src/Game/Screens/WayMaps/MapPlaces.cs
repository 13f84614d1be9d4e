namespace Proj_pavik;

/// <summary>The positions of levels or voyages on a map. They are all shifted by the same distance, so that their depths stay small even on a very long map.</summary>
/// <param name="rows">Consecutive ids, each with its position: x, y and z.</param>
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

    /// <summary>Returns the index of a level in the list. It may be outside the list.</summary>
    public static int SlotOf(int level) => level % EndlessLevels - 1;

    public bool Contains(int level) => rows.Count > 0 && level >= rows[0].Id && level <= rows[^1].Id && SlotOf(level) < rows.Count;

    /// <summary>Resets the shift. The next call of <see cref="Find"/> decides by how much all positions are shifted.</summary>
    public void Begin()
    {
        shift = null;
        isShiftChosen = false;
    }

    /// <summary>Returns the shifted position. If the row has no position, logs an error and returns null.</summary>
    public Vector3? Find(int slot)
    {
        if (rows[slot].Place is not [var x, var y, var z, ..])
        {
            Log.Error($"The map does not show {rows[slot].Id}, because its row has no position.");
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
