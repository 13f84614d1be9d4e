namespace Proj_pavik;

/// <summary>The event at a point of the explore map.</summary>
/// <remarks>Nothing reads EventId.</remarks>
public sealed class ExploreMapPoint : ConfigRow
{
    public int EventId;
}
