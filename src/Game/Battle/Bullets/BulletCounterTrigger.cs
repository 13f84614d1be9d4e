namespace Proj_pavik;

/// <summary>Turns back the bullets that enter its collider. From then on, they hit enemies.</summary>
public sealed class BulletCounterTrigger : BulletCatcher
{
    /// <summary>Called for each bullet that was turned back.</summary>
    public Action<int>? ConsumeCounter { get; set; }

    protected override void CatchBullet(VlyBullet bullet)
    {
        bullet.SetBulletLayer(GlobalConst.PlayerbulletLayer);
        bullet.SetHeading(-(bullet.Heading + 180));
        ConsumeCounter?.Invoke(1);
    }
}
