namespace Proj_pavik;

/// <summary>The base of colliders that catch bullets, to remove them or to turn them back.</summary>
public abstract class BulletCatcher : Component
{
    private const string UnstoppableNamePart = "NotDefense";

    public string bulletTag = GlobalConst.BulletTag;

    protected abstract void CatchBullet(VlyBullet bullet);

    protected override void OnTriggerEnter(Collider2D other)
    {
        // The colliders of a bullet are on child objects, so the bullet itself is looked for further up.
        if (other.Tag == bulletTag && !other.Name.Contains(UnstoppableNamePart)
            && other.Transform.Parent?.GetComponentInParent<VlyBullet>() is { isActive: true } bullet)
            CatchBullet(bullet);
    }
}
