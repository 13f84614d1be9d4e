namespace Proj_pavik;

/// <summary>Lingers, and harms each collider in a box.</summary>
public sealed class VlyBullet_StayBox : LingeringBullet
{
    private readonly Damager_Box damager = new();

    protected override void OnShot()
    {
        base.OnShot();
        var size = new Vector2(bulletInfo.GetParam(1), bulletInfo.GetParam(2));
        damager.InitDamager(Transform, bulletInfo, BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer), size, bulletInfo.GetParam(0));
    }

    protected override bool Strike(float elapsed) => damager.Update(elapsed);
}
