/*
 * Each frame moves the bullet and mirrors its heading when it is past an edge and still flying
 * outwards. Hits on ships don't lower TriggerTime here: they end the bullet if parameter 0 is 0,
 * and otherwise leave it flying.
 */
namespace Proj_pavik;

/// <summary>A bullet that bounces off the edges of the field. Each bounce uses up one of its hits.</summary>
public sealed class VlyBullet_Bounce : VlyBullet
{
    private bool endsOnHit;
    private Vector2 halfFieldSize;

    protected override void OnShot()
    {
        endsOnHit = bulletInfo.GetParam(0) == 0;
        halfFieldSize = GlobalConstData.MoveRectSize;
        base.OnShot();
    }

    protected override void TriggerOnce(Collider2D collider)
    {
        if (endsOnHit)
            End();
    }

    protected override void UpdateMove(float elapsed)
    {
        ApplyTurnRate(elapsed);
        Advance(elapsed);
        var way = Direction * m_speed;
        if (IsLeavingField(Position.X, way.X, halfFieldSize.X))
            Bounce(-Heading);
        else if (MathF.Abs(Position.X) <= halfFieldSize.X && IsLeavingField(Position.Y, way.Y, halfFieldSize.Y))
            Bounce(180 - Heading);
        if (m_shooting)
            ApplyToTransform();
    }

    private static bool IsLeavingField(float place, float way, float edge) => place > edge && way > 0 || place < -edge && way < 0;

    private void Bounce(float heading)
    {
        // With TriggerTime 3, the bullet bounces twice and ends at the third edge.
        if (TriggerTime < 2)
        {
            End();
            return;
        }

        TriggerTime--;
        SetHeading(heading);
    }
}
