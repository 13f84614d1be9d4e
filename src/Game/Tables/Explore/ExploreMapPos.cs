namespace Proj_pavik;

/// <summary>Where a voyage stands in the world of all voyages.</summary>
public sealed class ExploreMapPos : ConfigRow
{
    /// <summary>By x, y and z.</summary>
    public float[] posArr = [];
}
