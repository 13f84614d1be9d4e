using ExploreSystem.Map;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A line between two points of the map, which is lit if the player can use it.</summary>
public sealed class ExploreLine : Component
{
    public Image line = null!;

    private MapLine? mapLine;

    public void SetData(MapLine shown) => mapLine = shown;

    /// <summary>Lights the line if neither end is out of the player's reach, and at least one end can be visited now.</summary>
    public void SetColor()
    {
        PointState[] ends = [mapLine?.Start.state ?? PointState.UnDefine, mapLine?.End?.state ?? PointState.UnDefine];
        var hasEndOutOfReach = ends.Any(static end => end is PointState.Locked or PointState.unLock);
        var isReached = !hasEndOutOfReach && ends.Any(static end => end is PointState.reachable or PointState.repeatable);
        line.SetSpriteAuto(isReached ? "white" : "icon_xian");
        line.Color = isReached ? ColorConst.PointReach : ColorConst.PointNotReach;
    }
}
