namespace Proj_pavik;

/// <summary>Circles the weapon that fired it.</summary>
public sealed class VlyBullet_Around : VlyBullet
{
    /// <summary>The distance from the weapon and the speed of the turn, as shares over the time.</summary>
    public Curve _CenterDisCur = new();

    /// <inheritdoc cref="_CenterDisCur"/>
    public Curve _RotSpeedCur = new();
}
