namespace Proj_pavik;

/// <summary>Turns bullets back.</summary>
public sealed class BulletCounterTrigger : BulletCatcher
{
    /// <summary>Told of each bullet that was turned.</summary>
    public Action<int>? ConsumeCounter { get; set; }

    protected override void Catch(VlyBullet bullet)
    {
        bullet.SetBulletLayer(GlobalConst.PlayerbulletLayer);
        bullet.Turn(-(bullet.Heading + 180));
        ConsumeCounter?.Invoke(1);
    }
}
