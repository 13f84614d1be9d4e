namespace Proj_pavik;

/// <summary>A bullet that fades in and out, and hits ships only while it is visible, whatever <see cref="VlyBullet.m_ColliderEnableTime"/> is.</summary>
public sealed class VlyBullet_Phantom : VlyBullet
{
    /// <summary>How visible the bullet is, over the seconds of its flight.</summary>
    public Curve ShowCurve = new();

    private SpriteRenderer? picture;

    protected override void OnCreated()
    {
        base.OnCreated();
        picture = GetComponentInChildren<SpriteRenderer>(includeInactive: true);
    }

    protected override void OnShot()
    {
        base.OnShot();
        Show(ShowCurve.Evaluate(0));
    }

    protected override void UpdateMove(float elapsed)
    {
        Show(ShowCurve.Evaluate(m_selfTimeCount));
        NormalUpdateMove(elapsed);
    }

    protected override void OnDisabled() => Show(1);

    private void Show(float alpha)
    {
        if (picture is not null && picture.Color.A != alpha)
            picture.Color = picture.Color.WithAlpha(alpha);
        SetCollidersEnabled(alpha != 0);
    }
}
