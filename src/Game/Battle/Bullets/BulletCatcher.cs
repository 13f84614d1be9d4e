namespace Proj_pavik;

/// <summary>Does something to the bullets that enter its collider.</summary>
public abstract class BulletCatcher : Component
{
    private const string Unstoppable = "NotDefense";

    public string bulletTag = GlobalConst.BulletTag;

    protected abstract void Catch(VlyBullet bullet);

    protected override void OnTriggerEnter(Collider2D other)
    {
        // A bullet's colliders sit below it.
        if (other.Tag == bulletTag && !other.Name.Contains(Unstoppable)
            && other.Transform.Parent?.GetComponentInParent<VlyBullet>() is { isActive: true } bullet)
            Catch(bullet);
    }
}
