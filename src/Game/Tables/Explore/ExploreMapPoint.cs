namespace Proj_pavik;

/// <summary>The event of a map's point.</summary>
/// <remarks>Nothing reads EventId.</remarks>
public sealed class ExploreMapPoint : ConfigRow
{
    public int EventId;
}
