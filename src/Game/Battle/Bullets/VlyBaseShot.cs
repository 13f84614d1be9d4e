namespace Proj_pavik;

/// <summary>A pattern that a weapon shoots.</summary>
public abstract class VlyBaseShot : Component
{
    private VlyShotCtrl? control;

    /// <summary>The weapon that it belongs to.</summary>
    public VlyShotCtrl? shotCtrl => control ??= GetComponentInParent<VlyShotCtrl>(includeInactive: true);

    public void SetShotCtrl(VlyShotCtrl? owner) => control = owner;

    /// <summary>Called when the weapon goes back to its pool.</summary>
    public virtual void ReSetShot() { }

    /// <summary>Called when the weapon goes for good.</summary>
    public virtual void OnClear() => control = null;
}
