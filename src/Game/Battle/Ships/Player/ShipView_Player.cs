namespace Proj_pavik;

/// <summary>The player's ship as it is seen: its model, its weapons, and what it picks up.</summary>
public sealed class ShipView_Player : ShipView
{
    public ChangeColorToSkeleton? ChangeColorToSkeleton;

    /// <summary>Holds the mark of the point where the ship can be hit.</summary>
    public Transform? Shoujidian;

    public void InitShipView(RunTimeShip_P ship, Action<BulletAttackInfo> onHit) => InitShipView(ship);

    /// <summary>Shows the model and builds the weapons of the present level.</summary>
    public void UpdateShipAndWeapon() { }

    /// <summary>Adds an extra weapon, or raises one that the ship has.</summary>
    public void InitExtraWeapon(int seriesId, int level) { }

    /// <summary>0 for an extra weapon that the ship lacks.</summary>
    public int CheckExtraWeaponLv(int seriesId) => 0;

    /// <summary>Lets all weapons but the big skill's shoot, or stops them.</summary>
    public void SwitchWeapon(bool on) { }

    public void SwitchViewActive(bool isShown) { }

    public void DestroyAllWeapon(bool releaseBullets) { }

    /// <param name="scale">Of the mark that shows the point.</param>
    public void ChangeColliderRadius(float radius, float scale) { }

    /// <param name="sensitivity">In percent.</param>
    public void ResetLingmindu(float sensitivity) { }

    /// <param name="isNormal">False mirrors the steering.</param>
    public void SwitchShipControl(bool isNormal) { }

    public void PlayDeadEffect() { }
}
