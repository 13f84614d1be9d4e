namespace Proj_pavik;

/// <summary>A bullet that bounces off the edges of the field. Each bounce uses up one of its hits.</summary>
public sealed class VlyBullet_Bounce : VlyBullet
{
    private bool endsWithHit;
    private Vector2 halfField;

    protected override void OnShot()
    {
        endsWithHit = bulletInfo.GetParam(0) == 0;
        halfField = GlobalConstData.MoveRectSize;
        base.OnShot();
    }

    protected override void TriggerOnce(Collider2D collider)
    {
        if (endsWithHit)
            End();
    }

    protected override void UpdateMove(float elapsed)
    {
        Bend(elapsed);
        Advance(elapsed);
        var way = Direction * m_speed;
        if (IsLeaving(Position.X, way.X, halfField.X))
            Bounce(-Heading);
        else if (MathF.Abs(Position.X) <= halfField.X && IsLeaving(Position.Y, way.Y, halfField.Y))
            Bounce(180 - Heading);
        if (m_shooting)
            Settle();
    }

    private static bool IsLeaving(float place, float way, float edge) => place > edge && way > 0 || place < -edge && way < 0;

    private void Bounce(float heading)
    {
        if (TriggerTime < 2)
        {
            End();
            return;
        }

        TriggerTime--;
        Turn(heading);
    }
}
