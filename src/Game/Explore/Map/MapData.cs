using System.Globalization;
using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>A map of points, which stand in columns and are joined by lines from left to right.</summary>
public sealed class MapData
{
    private const int DefaultRowCount = 5;
    private const int ValuesPerLine = 4;
    private const char Separator = '_';

    private readonly OrderedDictionary<int, MapPointGroup> columns = [];

    public MapData() { }

    /// <param name="saved">A map that <see cref="ToSave"/> has written.</param>
    public MapData(MapSaveData saved)
    {
        foreach (var text in saved.Points)
        {
            var numbers = Array.ConvertAll(text.Split(Separator), static number => int.Parse(number, CultureInfo.InvariantCulture));
            AddPoint(new MapPoint(numbers[0], (PointState)numbers[1], numbers[2], numbers[3], numbers[4]));
        }

        foreach (var line in saved.Lines.Chunk(ValuesPerLine))
            Lines.Add(new MapLine(FindPoint(line[0], line[1])!, FindPoint(line[2], line[3])!));
        Current = FindPoint(saved.Current);
    }

    /// <summary>The point at which the player is.</summary>
    public MapPoint? Current { get; set; }

    public int CurrentId => Current?.id ?? 0;

    /// <summary>The columns by their numbers, in the order in which they were added.</summary>
    public IReadOnlyDictionary<int, MapPointGroup> Points => columns;

    public List<MapLine> Lines { get; } = [];

    /// <summary>All points, column by column and, within a column, row by row.</summary>
    public IEnumerable<MapPoint> AllPoints => columns.Values.SelectMany(static column => column.mapPoints);

    public void AddPoint(MapPoint point)
    {
        if (!columns.TryGetValue(point.col, out var column))
        {
            column = new MapPointGroup(point.col, DefaultRowCount);
            columns.Add(point.col, column);
        }

        column.AddPoint(point);
    }

    public MapPoint? FindPoint(int col, int row) => FindColumn(col)?.mapPoints.Find(point => point.row == row);

    public MapPoint? FindPoint(int id) => FindColumn(MapPoint.GetColumnIndex(id))?.mapPoints.Find(point => point.id == id);

    /// <summary>Makes the points reachable to which lines lead from this point.</summary>
    public void LightPoint(MapPoint point)
    {
        foreach (var next in GetConnectedPoints(point))
            if (next.state is PointState.Locked or PointState.unLock)
                next.state = PointState.reachable;
    }

    /// <summary>The points to which lines lead from here.</summary>
    public IEnumerable<MapPoint> GetConnectedPoints(MapPoint point) => point.connects.Select(id => FindPoint(id)).OfType<MapPoint>();

    /// <summary>Converts the map for saving. The positions of the points are saved without decimals.</summary>
    public MapSaveData ToSave() => new()
    {
        Current = CurrentId,
        Points = [.. AllPoints.Select(static point => string.Join(Separator, point.id, (int)point.state, point.eventID, (int)point.pos.X, (int)point.pos.Y))],
        Lines = [.. Lines.Where(static line => line.End is not null)
            .SelectMany(static line => new[] { line.Start.col, line.Start.row, line.End!.col, line.End.row })],
    };

    private MapPointGroup? FindColumn(int col)
    {
        if (columns.Count == 0)
            Utils_Log.ExploreLog("未初始化");
        return columns.GetValueOrDefault(col);
    }
}
