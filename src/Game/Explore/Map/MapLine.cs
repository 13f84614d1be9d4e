using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>A way from one point of a map to another, or to a free end while it is being drawn.</summary>
public sealed class MapLine
{
    /// <summary>Also connects the points.</summary>
    public MapLine(MapPoint start, MapPoint end)
    {
        (Start, End) = (start, end);
        start.ConnectPoint(end);
    }

    public MapLine(MapPoint start, float x, float y) => (Start, tmpEnd) = (start, new Vector2(x, y));

    public MapPoint Start { get; }

    public MapPoint? End { get; }

    /// <summary>Where it ends as long as there is no <see cref="End"/>.</summary>
    public Vector2 tmpEnd { get; }

    public bool Equal(MapLine other) => Equal(other.Start, other.End);

    /// <summary>Whether it joins the two, from either side.</summary>
    public bool Equal(MapPoint? one, MapPoint? other) => (Start == one && End == other) || (Start == other && End == one);

    public void DebugLine() => Utils_Log.ExploreLog($"From {Start.id} To {End?.id}");
}
