namespace Proj_pavik;

/// <summary>Flashes the skeleton of a ship.</summary>
public sealed class ChangeColorToSkeleton : ChangeColorBase
{
    public SkeletonRenderer? skeletonRender;
}
