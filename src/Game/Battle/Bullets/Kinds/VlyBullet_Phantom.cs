namespace Proj_pavik;

/// <summary>A bullet that fades in and out, and hits ships only while it is visible, whatever <see cref="VlyBullet.m_ColliderEnableTime"/> is.</summary>
public sealed class VlyBullet_Phantom : VlyBullet
{
    /// <summary>How visible the bullet is, over the seconds of its flight.</summary>
    public Curve ShowCurve = new();

    private SpriteRenderer? spriteRenderer;

    protected override void OnCreated()
    {
        base.OnCreated();
        spriteRenderer = GetComponentInChildren<SpriteRenderer>(includeInactive: true);
    }

    protected override void OnShot()
    {
        base.OnShot();
        SetAlpha(ShowCurve.Evaluate(0));
    }

    protected override void UpdateMove(float elapsed)
    {
        SetAlpha(ShowCurve.Evaluate(m_selfTimeCount));
        NormalUpdateMove(elapsed);
    }

    protected override void OnDisabled() => SetAlpha(1);

    private void SetAlpha(float alpha)
    {
        if (spriteRenderer is not null && spriteRenderer.Color.A != alpha)
            spriteRenderer.Color = spriteRenderer.Color.WithAlpha(alpha);
        SetCollidersEnabled(alpha != 0);
    }
}
