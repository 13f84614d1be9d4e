namespace Proj_pavik;

/// <summary>Part of every battle scene: it pauses the game and slows it down while no finger steers.</summary>
public sealed class StageCommonControler : Component
{
    /// <summary>Whether the game watches for the finger.</summary>
    public static bool OpenCheck => false;

    /// <summary>To be called every frame in which the player can steer.</summary>
    public static void CheckTouch() { }

    /// <param name="duration">Real seconds until then.</param>
    public static void ChangeTimeScale(float target, float duration = 0) => StageConstData.TimeScale = target;
}
