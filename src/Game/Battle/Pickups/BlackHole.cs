namespace Proj_pavik;

/// <summary>Pulls the enemies around it in and strikes them.</summary>
public sealed class BlackHole : Component
{
    /// <param name="effectId">A high action on whoever is struck; without one nobody is.</param>
    public void InitBlackHole(int pullRadius, int hitRadius, float pullSpeed, float duration, float effectScale, int effectId, float hitInterval) { }
}
