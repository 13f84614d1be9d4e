/*
 * Each frame while the beam is on, turns it, draws it at its full present length and passes a box
 * along it to find ships. Each ship found gets an effect and one call with a tracker: hitTracker
 * with the weapon's bullet info when a hit is due, otherwise touchTracker. Effect clones are kept
 * and reused between frames.
 */
namespace Proj_pavik;

/// <summary>A sweeping beam that goes through everything.</summary>
public sealed class VlyPenetrateLaserShot : SweepingBeam
{
    private readonly List<SceneObject> attackEffectList = [];

    // Used in frames in which the beam does no damage. It remembers which ships the beam touches, so that a ship with several colliders shows only one effect.
    private readonly BulletCallBack touchTracker = new(new BulletInfo());
    private BulletCallBack? hitTracker;

    protected override void UpdateBeam()
    {
        base.UpdateBeam();
        if (m_BulletInfo is not null && hitTracker?.bulletInfo != m_BulletInfo)
            hitTracker = new BulletCallBack(m_BulletInfo);
        // CountDueHits comes first so that its timer also runs without a bullet info. A hit that
        // falls due while no ship is touched is not kept for later.
        var registry = CountDueHits() > 0 && hitTracker is not null ? hitTracker : touchTracker;
        registry.Clear();
        var (from, way) = (Transform.Position.AsVector2(), RotatingPart.Up.AsVector2());
        var length = lengthRate * MaxLength;
        Draw(length, isStopped: false);

        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var count = Contacts.BoxCast(from, HitBoxSize, 0, way, found.array, length, hitLayerMask);
        var effects = 0;
        foreach (ref readonly var hit in found.array.AsSpan(0, count))
        {
            if (registry.CheckInList(hit.Collider) || hit.Collider.GetComponent<BulletTriggerAgency>() is not { } receiver)
                continue;
            ShowHitEffect(effects++, Vector2.Distance(from, hit.Point));
            receiver.OnTriggerBullet(registry);
        }

        // The array goes back to the pool after the loop, because the loop reads the hits in
        // place.
        found.Release();
        // If three effects were shown and now one ship is touched, clones 1 and 2 are hidden.
        HideUnusedHitEffects(effects);
    }

    protected override void SetLaserActive(bool isOn)
    {
        base.SetLaserActive(isOn);
        HideUnusedHitEffects(0);
    }

    private void ShowHitEffect(int index, float distance)
    {
        if (AttackEffects is null)
            return;
        if (index == attackEffectList.Count)
            attackEffectList.Add(AttackEffects.Clone(AttackEffects.Transform.Parent));
        attackEffectList[index].Transform.LocalPosition = new Vector3(0, distance, 0);
        attackEffectList[index].SetActive(true);
    }

    private void HideUnusedHitEffects(int firstUnused)
    {
        for (var i = firstUnused; i < attackEffectList.Count; i++)
            attackEffectList[i].SetActive(false);
    }
}
