namespace Proj_pavik;

/// <summary>Bullets that begin anywhere around a place in the field.</summary>
public sealed class VlyRandomInWorldShot : RandomPositionShot
{
    public Vector3 m_randomCenterPos;

    protected override Vector3 AreaCenter => m_randomCenterPos;

    // Aimed bullets fly straight. Bullets that are not aimed also turn by m_accelerationTurn.
    protected override bool FliesStraight => m_aiming;
}
