namespace Proj_pavik;

/// <summary>A blast that grows, and ends at its largest size.</summary>
public sealed class VlyBullet_Boom : VlyBullet
{
    /// <summary>The object with the collider, which grows with the blast.</summary>
    public Transform? colliderTrans;

    private float growth = 4;
    private float largest = 15;
    private float size;

    protected override void OnShot()
    {
        base.OnShot();
        if (bulletInfo.GetParam(0) == 0)
            Position = Vector3.Zero;
        growth = bulletInfo.GetParam(1);
        largest = bulletInfo.GetParam(2);
        Grow(bulletInfo.GetParam(3));
        Settle();
    }

    protected override void UpdateMove(float elapsed)
    {
        Bend(elapsed);
        Advance(elapsed, forwardOnly: true);
        Grow(size + growth * elapsed);
        Settle();
        if (size > largest)
            End();
    }

    private void Grow(float newSize)
    {
        size = newSize;
        if (colliderTrans is not null)
            colliderTrans.LocalScale = new Vector3(size);
    }
}
