namespace Proj_pavik;

/// <summary>A blast that grows, and ends at its largest size.</summary>
public sealed class VlyBullet_Boom : VlyBullet
{
    /// <summary>The object with the collider, which grows with the blast.</summary>
    public Transform? colliderTrans;

    private float growthSpeed = 4;
    private float maxSize = 15;
    private float size;

    protected override void OnShot()
    {
        base.OnShot();
        if (bulletInfo.GetParam(0) == 0)
            Position = Vector3.Zero;
        growthSpeed = bulletInfo.GetParam(1);
        maxSize = bulletInfo.GetParam(2);
        SetSize(bulletInfo.GetParam(3));
        ApplyToTransform();
    }

    protected override void UpdateMove(float elapsed)
    {
        ApplyTurnRate(elapsed);
        Advance(elapsed, forwardOnly: true);
        SetSize(size + growthSpeed * elapsed);
        ApplyToTransform();
        if (size > maxSize)
            End();
    }

    private void SetSize(float newSize)
    {
        size = newSize;
        if (colliderTrans is not null)
            colliderTrans.LocalScale = new Vector3(size);
    }
}
