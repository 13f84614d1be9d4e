namespace Proj_pavik;

/// <summary>Converts a point of the battle to the point of the interface at the same place on the screen, and back; null if a camera is missing.</summary>
public static class BattleCoordinates
{
    public static Vector3? ToInterfacePoint(Vector3 battlePoint)
        => ConvertPoint(battlePoint, GlobalConstData.BattleSceneCamera, GlobalConstData.SceneCanvas?.Camera, GlobalConstData.SceneCanvas?.PlaneDistance ?? 0);

    /// <summary>Converts a point of the interface to a point of the battle, on the plane in which the ships fly.</summary>
    public static Vector3? ToBattlePoint(Vector3 interfacePoint)
    {
        var found = ConvertPoint(interfacePoint, GlobalConstData.SceneCanvas?.Camera, GlobalConstData.BattleSceneCamera, distance: 0);
        return found is { } point ? point with { Z = 0 } : null;
    }

    private static Vector3? ConvertPoint(Vector3 point, Camera? from, Camera? to, float distance)
        => from.IsAlive() && to.IsAlive() ? to.ScreenToWorld(from.WorldToScreen(point) with { Z = distance }) : null;
}
