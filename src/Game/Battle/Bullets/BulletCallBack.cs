namespace Proj_pavik;

/// <summary>Makes sure that a bullet, a beam or a blast hits a ship with several colliders only once, and not once for each collider.</summary>
public sealed class BulletCallBack(BulletInfo info)
{
    private readonly Dictionary<int, HashSet<int>> m_hitSets = [];

    public BulletInfo bulletInfo { get; } = info;

    public bool CheckInList(Collider2D collider)
    {
        foreach (var struck in m_hitSets.Values)
            if (struck.Contains(collider.InstanceId))
                return true;
        return false;
    }

    /// <summary>Remembers all colliders of a ship at once, so that a ship with several colliders is hit only once.</summary>
    /// <param name="colliders">The instance ids of the colliders. The set is not copied.</param>
    public void AddToList(int key, HashSet<int> colliders) => m_hitSets.TryAdd(key, colliders);

    public void Clear() => m_hitSets.Clear();

    /// <summary>Forgets all earlier hits, and hits each ship among the found colliders once.</summary>
    internal void HitAllShips(ReadOnlySpan<ContactHit> found)
    {
        Clear();
        foreach (ref readonly var hit in found)
            if (!CheckInList(hit.Collider))
                hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(this);
    }
}
