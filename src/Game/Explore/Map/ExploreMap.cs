using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>Creates new maps: a start, columns of points with events, and a way to the next map. Lines never cross, and lead to every point.</summary>
public sealed class ExploreMap
{
    private const int MinRows = 3;
    private const int MaxRows = 10;

    // The chance, in thousandths, that a point gets one more line than it needs. After each additional line, the chance is only a tenth of what it was.
    private const int ExtraLineChance = 200;

    private static readonly int[] xRange = [-1480, 1480];
    private static readonly int[] yRange = [-450, 450];

    /// <param name="columns">The number of columns; at least 2, for the first and the last point.</param>
    /// <param name="rowLimit">The greatest number of points in a column, from 3 to 10.</param>
    public MapData GeneratMap(int columns, int rowLimit)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(columns, 2);
        ArgumentOutOfRangeException.ThrowIfLessThan(rowLimit, MinRows);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(rowLimit, MaxRows);
        ExploreSystemControl.DataFacade.Temp_SetData(StrConst.EMSeriesId, 1);

        var map = new MapData();
        var last = columns - 1;
        var start = new MapPoint(0, 0, PointState.completed, (int)MapPointType.Normal, xRange[0], 0);
        map.AddPoint(start);
        var columnDistance = (xRange[1] - xRange[0]) / last;
        var rowDistance = (yRange[1] - yRange[0]) / (rowLimit - 1);
        for (var col = 1; col < last; col++)
            AddColumn(map, col, xRange[0] + (col * columnDistance), rowDistance, RandomHelper.Random(MinRows, rowLimit));
        List<MapPoint> free = [.. map.AllPoints.Skip(1)];
        map.AddPoint(new MapPoint(last, 0, PointState.unLock, (int)MapPointType.Refresh, xRange[1], 0));
        for (var col = 0; col < last; col++)
            ConnectColumns(map, map.Points[col].mapPoints, map.Points[col + 1].mapPoints);

        _ = new MapEventIniter(free);
        map.Current = start;
        map.LightPoint(start);
        return map;
    }

    public MapData LoadMap(MapSaveData saved) => new(saved);

    private static void AddColumn(MapData map, int col, int x, int distance, int rows)
    {
        var top = distance * (rows - 1) / 2;
        for (var row = 0; row < rows; row++)
            map.AddPoint(new MapPoint(col, row, PointState.Locked, (int)MapPointType.Normal, x, top - (row * distance)));
    }

    private static void ConnectColumns(MapData map, List<MapPoint> sources, List<MapPoint> targets)
    {
        var first = 0;
        foreach (var source in sources)
            first = ConnectToColumn(map, source, source == sources[^1], targets, first);
    }

    /// <param name="first">The index of the first target for this source: the last target of the source before, so that lines never cross.</param>
    /// <returns>The index of the last target to which this source is joined.</returns>
    private static int ConnectToColumn(MapData map, MapPoint source, bool isLast, List<MapPoint> targets, int first)
    {
        var chance = ExtraLineChance;
        var isJoined = false;
        for (var row = first; row < targets.Count; row++)
        {
            // The first source always gets a line to the first target.
            // Every other source needs a line to a later target, if there is one, and can get one to the first target in addition.
            var leadsOn = source.row == 0 || row > 0 || targets.Count == 1;
            var isSure = (leadsOn && !isJoined) || (isLast && row > first);
            if (!isSure && RandomHelper.Random(0, 999) > chance)
            {
                if (isJoined)
                    return row - 1;
                continue;
            }

            if (!isSure)
                chance /= 10;
            map.Lines.Add(new MapLine(source, targets[row]));
            isJoined |= leadsOn;
        }

        return targets.Count - 1;
    }
}
