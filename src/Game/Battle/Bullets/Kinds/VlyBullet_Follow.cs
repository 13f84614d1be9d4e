namespace Proj_pavik;

/// <summary>A bullet that sticks to its target after a delay. Until then, it harms no ship. If it is homing, it sticks to the target from the start.</summary>
public sealed class VlyBullet_Follow : VlyBullet
{
    private const float DistanceBelowTarget = 0.01f;

    private float attachDelay;
    private bool isAttached;

    public override void SetActive(bool isShown)
    {
        base.SetActive(isShown);
        SetCollidersEnabled(false);
    }

    protected override void OnShot()
    {
        base.OnShot();
        SetCollidersEnabled(false);
        attachDelay = bulletInfo.GetParam(1);
        isAttached = false;
    }

    protected override void UpdateMove(float elapsed)
    {
        if (attachDelay > 0)
            attachDelay -= elapsed;
        else if (!isAttached)
            Attach();
        if (!VlyUtil.IsTargetable(m_homingTarget))
            return;
        if (m_homing)
            Position = m_homingTarget.Position;
        else if (isAttached)
            Position = m_homingTarget.Position - new Vector3(0, DistanceBelowTarget, 0);
        ApplyToTransform();
    }

    private void Attach()
    {
        isAttached = true;
        SetCollidersEnabled(true);
    }
}
