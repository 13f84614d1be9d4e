namespace Proj_pavik;

/// <summary>Remembers whom a bullet or an area has struck already.</summary>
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

    /// <summary>A ship of several colliders names them all at once, so that it is struck once.</summary>
    /// <param name="colliders">By their instance ids; not copied.</param>
    public void AddToList(int key, HashSet<int> colliders) => m_hitSets.TryAdd(key, colliders);

    public void Clear() => m_hitSets.Clear();

    /// <summary>Begins anew and strikes each ship among those found once.</summary>
    internal void StrikeAll(ReadOnlySpan<ContactHit> found)
    {
        Clear();
        foreach (ref readonly var hit in found)
            if (!CheckInList(hit.Collider))
                hit.Collider.GetComponent<BulletTriggerAgency>()?.OnTriggerBullet(this);
    }
}
