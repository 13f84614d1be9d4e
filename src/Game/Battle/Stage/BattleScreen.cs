namespace Proj_pavik;

/// <summary>Finds what shows at the same point of the screen in the battle and on the interface; none when one of them is not seen.</summary>
public static class BattleScreen
{
    public static Vector3? ToInterface(Vector3 battlePoint)
        => Change(battlePoint, GlobalConstData.BattleSceneCamera, GlobalConstData.SceneCanvas?.Camera, GlobalConstData.SceneCanvas?.PlaneDistance ?? 0);

    /// <summary>On the plane of the ships.</summary>
    public static Vector3? ToBattle(Vector3 interfacePoint)
        => Change(interfacePoint, GlobalConstData.SceneCanvas?.Camera, GlobalConstData.BattleSceneCamera, distance: 0) is { } found ? found with { Z = 0 } : null;

    private static Vector3? Change(Vector3 point, Camera? from, Camera? to, float distance)
        => from.IsAlive() && to.IsAlive() ? to.ScreenToWorld(from.WorldToScreen(point) with { Z = distance }) : null;
}
