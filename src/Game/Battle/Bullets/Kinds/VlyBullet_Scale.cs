namespace Proj_pavik;

/// <summary>A bullet that grows or shrinks while it flies.</summary>
public sealed class VlyBullet_Scale : VlyBullet
{
    /// <summary>How fast the bullet grows, as a share of its full rate of growth. The curve covers one second, and repeats.</summary>
    public Curve animationCurve = new();

    private float size;
    private float growthSpeed;
    private float minSize;
    private float maxSize;

    protected override void OnShot()
    {
        base.OnShot();
        size = bulletInfo.GetParam(0);
        growthSpeed = bulletInfo.GetParam(1);
        (minSize, maxSize) = (bulletInfo.GetParam(2), bulletInfo.GetParam(3));
        Transform.LocalScale = new Vector3(size);
    }

    protected override void UpdateMove(float elapsed)
    {
        NormalUpdateMove(elapsed);
        size += growthSpeed * elapsed * animationCurve.Evaluate(m_selfTimeCount % 1);
        size = MathF.Min(MathF.Max(size, minSize), maxSize);
        Transform.LocalScale = new Vector3(size);
    }
}
