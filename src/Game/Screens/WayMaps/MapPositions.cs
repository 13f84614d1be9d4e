namespace Proj_pavik;

/// <summary>The positions of levels or voyages on a map, all shifted by the same distance, so that depths stay small even on a very long map.</summary>
/// <param name="rows">Consecutive ids, each with its position: x, y and z.</param>
internal sealed class MapPositions(IReadOnlyList<(int Id, float[] Place)> rows)
{
    private const int EndlessLevelIdBase = 200_000;
    private const int DepthOffsetStep = 1500;
    private const int DepthMargin = 100;
    private const int MaxDepth = 3000;

    private int? depthOffset;
    private bool isDepthOffsetChosen;

    public int Count => rows.Count;

    public int LastLevelId => rows.Count > 0 ? rows[^1].Id : EndlessLevelIdBase;

    /// <summary>Returns the index of a level in the list. It may be outside the list.</summary>
    public static int GetIndex(int level) => level % EndlessLevelIdBase - 1;

    public bool Contains(int level) => rows.Count > 0 && level >= rows[0].Id && level <= rows[^1].Id && GetIndex(level) < rows.Count;

    /// <summary>Resets the shift. The next call of <see cref="GetShiftedPosition"/> decides by how much all positions are shifted.</summary>
    public void ResetDepthOffset()
    {
        depthOffset = null;
        isDepthOffsetChosen = false;
    }

    /// <summary>Returns the shifted position. If the row has no position, logs an error and returns null.</summary>
    public Vector3? GetShiftedPosition(int slot)
    {
        if (rows[slot].Place is not [var x, var y, var z, ..])
        {
            Log.Error($"The map does not show {rows[slot].Id}, because its row has no position.");
            return null;
        }

        if (depthOffset is null)
        {
            var stretch = (int)z / DepthOffsetStep * DepthOffsetStep;
            isDepthOffsetChosen = stretch != 0;
            depthOffset = isDepthOffsetChosen ? stretch + DepthMargin : 0;
        }

        if (MathF.Abs(z) >= MaxDepth && !isDepthOffsetChosen)
            depthOffset = -DepthOffsetStep;
        return new Vector3(x, y, z - depthOffset.Value);
    }
}
