namespace Proj_pavik;

/// <summary>A bullet that slows down, and harms each collider in a box around it.</summary>
public sealed class VlyBullet_StayBox : LingeringBullet
{
    private readonly Damager_Box damager = new();

    protected override void OnShot()
    {
        base.OnShot();
        var size = new Vector2(bulletInfo.GetParam(1), bulletInfo.GetParam(2));
        damager.InitDamager(Transform, bulletInfo, BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer), size, bulletInfo.GetParam(0));
    }

    protected override bool TryStrike(float elapsed) => damager.Update(elapsed);
}
