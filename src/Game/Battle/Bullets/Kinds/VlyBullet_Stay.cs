namespace Proj_pavik;

/// <summary>A bullet that slows down, and harms each ship in a circle around it.</summary>
public sealed class VlyBullet_Stay : LingeringBullet
{
    private readonly Damager_Continuity damager = new();

    protected override void OnShot()
    {
        base.OnShot();
        damager.InitDamager(Transform, bulletInfo, BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer), bulletInfo.GetParam(0), bulletInfo.GetParam(1));
    }

    protected override bool TryStrike(float elapsed) => damager.Update(elapsed);
}
