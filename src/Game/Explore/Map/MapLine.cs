using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>A line from one point of a map to another, or to any position while the line is still being drawn.</summary>
public sealed class MapLine
{
    /// <summary>Creates a line, and connects its two points.</summary>
    public MapLine(MapPoint start, MapPoint end)
    {
        (Start, End) = (start, end);
        start.ConnectPoint(end);
    }

    public MapLine(MapPoint start, float x, float y) => (Start, tmpEnd) = (start, new Vector2(x, y));

    public MapPoint Start { get; }

    public MapPoint? End { get; }

    /// <summary>The end of the line while it has no <see cref="End"/>.</summary>
    public Vector2 tmpEnd { get; }

    public bool Equal(MapLine other) => Equal(other.Start, other.End);

    /// <summary>Whether the line connects these two points, in either direction.</summary>
    public bool Equal(MapPoint? one, MapPoint? other) => (Start == one && End == other) || (Start == other && End == one);

    public void DebugLine() => Utils_Log.ExploreLog($"From {Start.id} To {End?.id}");
}
