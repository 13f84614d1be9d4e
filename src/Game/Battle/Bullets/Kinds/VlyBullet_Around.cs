namespace Proj_pavik;

/// <summary>Circles the weapon that fired it.</summary>
public sealed class VlyBullet_Around : VlyBullet
{
    /// <summary>The distance from the weapon and the speed of the turn, as shares over the time; they repeat.</summary>
    public Curve _CenterDisCur = new();

    /// <inheritdoc cref="_CenterDisCur"/>
    public Curve _RotSpeedCur = new();

    private Vector3 middle;
    private float radius;
    private float turnSpeed;

    protected override void OnShot()
    {
        base.OnShot();
        middle = m_parentBaseShot!.Transform.Position;
        radius = bulletInfo.GetParam(1);
        turnSpeed = bulletInfo.GetParam(2);
    }

    protected override void UpdateMove(float elapsed)
    {
        // A weapon that has gone rests far away; what circled it stays where it was.
        if (VlyUtil.IsInPlay(m_parentBaseShot?.Transform))
            middle = m_parentBaseShot!.Transform.Position;
        Turn(Heading + turnSpeed * _RotSpeedCur.Evaluate(m_selfTimeCount % _RotSpeedCur.EndTime) * elapsed);
        var distance = radius * _CenterDisCur.Evaluate(m_selfTimeCount % _CenterDisCur.EndTime);
        Position = middle + new Vector3(Direction.Y, -Direction.X, 0) * distance;
        Settle();
    }
}
