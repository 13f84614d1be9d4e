/*
 * Resets the fade of a released ship, then lets the base pool take it back.
 */
namespace Proj_pavik;

/// <summary>The pool of enemy ships.</summary>
public sealed class EnemyPool(Transform root) : NewObjectPool<ShipView>(root)
{
    protected override void OnReleaseObject(ShipView target)
    {
        // A ship with no ShipFadeCtr, even on inactive children, skips this step.
        target.GetComponentInChildren<ShipFadeCtr>(includeInactive: true)?.ResetFade();
        base.OnReleaseObject(target);
    }
}
