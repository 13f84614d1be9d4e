namespace Proj_pavik;

/// <summary>Lingers, and harms each ship in a circle.</summary>
public sealed class VlyBullet_Stay : LingeringBullet
{
    private readonly Damager_Continuity damager = new();

    protected override void OnShot()
    {
        base.OnShot();
        damager.InitDamager(Transform, bulletInfo, BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer), bulletInfo.GetParam(0), bulletInfo.GetParam(1));
    }

    protected override bool Strike(float elapsed) => damager.Update(elapsed);
}
