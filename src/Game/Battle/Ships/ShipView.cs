namespace Proj_pavik;

/// <summary>A ship as it is seen and struck.</summary>
public class ShipView : PoolObjectBase
{
    /// <summary>The model's moving parts; looked for below the view when the template names none.</summary>
    public ShipComponentRef? ShipComponentRef;

    /// <summary>The ship's own answer to a hit; its receivers call it.</summary>
    public Action<BulletAttackInfo>? BeAttack { get; set; }

    /// <summary>The health bar; none when the ship shows none.</summary>
    public SceneObject? HP_GO { get; protected set; }

    /// <summary>Binds the view to its ship. Overrides call this first.</summary>
    public virtual void InitShipView(IRunTimeShip ship) { }

    /// <summary>The wish of whoever clears the battle: the ship goes.</summary>
    public virtual void AutoDestroy() { }

    /// <summary>A collision harms the ship.</summary>
    public virtual void BeHit(int damage) { }

    /// <param name="killed">By a hit, so that it is worth an end that is seen.</param>
    public virtual void ShipDestroy(bool killed) { }

    public void HPSetActive(bool isShown) => HP_GO?.SetActive(isShown);

    public Vector3 GetPos() => Transform.Position;

    /// <summary>Shows an effect that moves with the ship.</summary>
    public void AddEffect(string path, Vector3 position, Vector3 scale) { }

    public void ClearEffect() { }
}
