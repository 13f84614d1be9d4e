namespace Proj_pavik;

/// <summary>Restarts the animation of a bullet with each flight.</summary>
public sealed class BulletAnim : Component
{
    private Animator? animator;

    protected override void OnCreated() => animator = GetComponentInChildren<Animator>(includeInactive: true);

    protected override void OnEnabled()
    {
        if (animator?.Data?.States is [var first, ..])
            animator.Play(first.Name);
    }
}
