namespace ExploreSystem.Map;

/// <summary>A place on a map of points, where an event waits.</summary>
public sealed class MapPoint
{
    private const int MostRows = 10;

    public readonly int id;
    public readonly int col;
    public readonly int row;

    /// <summary>The points that lines from here lead to.</summary>
    public readonly List<int> connects = [];

    /// <summary>The points whose lines lead here.</summary>
    public readonly List<int> beConnects = [];

    /// <summary>Where it is drawn.</summary>
    public Vector2 pos;

    public int eventID;
    public PointState state;

    public MapPoint(int col, int row, PointState state, int eventID, float x, float y)
        => (id, this.col, this.row, this.state, this.eventID, pos) = ((col * MostRows) + row, col, row, state, eventID, new Vector2(x, y));

    public MapPoint(int id, PointState state, int eventID, float x, float y) : this(ColumnOf(id), id % MostRows, state, eventID, x, y) { }

    public static int ColumnOf(int id) => id / MostRows;

    /// <summary>False when a line leads there already.</summary>
    public bool ConnectPoint(MapPoint? other)
    {
        if (other is null || connects.Contains(other.id))
            return false;
        connects.Add(other.id);
        other.beConnects.Add(id);
        return true;
    }
}
