namespace Proj_pavik;

/// <summary>Receives the hits on a ship with several colliders. A bullet with a <see cref="BulletCallBack"/> harms the ship only once.</summary>
public sealed class BulletMultTrigger : BulletTrigger
{
    public BulletTriggerAgency[] bulletTriggerAgencies = [];

    private readonly HashSet<int> colliderIds = [];

    public void SwitchAgency(bool on)
    {
        foreach (var agency in bulletTriggerAgencies)
            agency.SceneObject.SetActive(on);
    }

    public override void OnTriggerBullet(BulletCallBack bullet)
    {
        base.OnTriggerBullet(bullet);
        bullet.AddToList(InstanceId, colliderIds);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var agency in bulletTriggerAgencies)
        {
            agency.SetBulletTrigger(this);
            if (agency.GetCollider2D() is { } collider)
                colliderIds.Add(collider.InstanceId);
        }
    }

    protected override void OnEnabled() => SwitchAgency(true);

    protected override void OnDisabled() => SwitchAgency(false);
}
