namespace Proj_pavik;

/// <summary>The position of a voyage on the map of all voyages.</summary>
public sealed class ExploreMapPos : ConfigRow
{
    /// <summary>The position as x, y and z.</summary>
    public float[] posArr = [];
}
