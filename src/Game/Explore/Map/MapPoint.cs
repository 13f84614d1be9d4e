namespace ExploreSystem.Map;

/// <summary>A point of the explore map. The player meets its event there.</summary>
public sealed class MapPoint
{
    private const int MaxRows = 10;

    public readonly int id;
    public readonly int col;
    public readonly int row;

    /// <summary>The ids of the points to which lines lead from this one.</summary>
    public readonly List<int> connects = [];

    /// <summary>The ids of the points from which lines lead to this one.</summary>
    public readonly List<int> beConnects = [];

    /// <summary>The position of the point on the drawn map.</summary>
    public Vector2 pos;

    public int eventID;
    public PointState state;

    public MapPoint(int col, int row, PointState state, int eventID, float x, float y)
    {
        id = (col * MaxRows) + row;
        this.col = col;
        this.row = row;
        this.state = state;
        this.eventID = eventID;
        pos = new Vector2(x, y);
    }

    public MapPoint(int id, PointState state, int eventID, float x, float y) : this(GetColumnIndex(id), id % MaxRows, state, eventID, x, y) { }

    public static int GetColumnIndex(int id) => id / MaxRows;

    /// <summary>Connects this point with another one; false if they are already connected.</summary>
    public bool ConnectPoint(MapPoint? other)
    {
        if (other is null || connects.Contains(other.id))
            return false;
        connects.Add(other.id);
        other.beConnects.Add(id);
        return true;
    }
}
