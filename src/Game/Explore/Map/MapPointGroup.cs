namespace ExploreSystem.Map;

/// <summary>A column of a map, whose points stand in the order of their rows.</summary>
public sealed class MapPointGroup(int column, int capacity)
{
    public readonly List<MapPoint> mapPoints = new(capacity);

    public int Col { get; } = column;

    public void AddPoint(MapPoint point)
    {
        var place = mapPoints.FindIndex(other => other.row > point.row);
        mapPoints.Insert(place < 0 ? mapPoints.Count : place, point);
    }
}
