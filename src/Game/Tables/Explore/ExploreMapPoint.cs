namespace Proj_pavik;

/// <summary>The event of a map's point.</summary>
public sealed class ExploreMapPoint : ConfigRow
{
    public int EventId;
}
