namespace Proj_pavik;

/// <summary>Keeps lists of the bullets that beams connect with each other. Only bullets with the same link id are connected.</summary>
public sealed class VlyLinkManager : IStageSingle
{
    private readonly Dictionary<int, List<VlyBullet_Link>> waitingBullets = [];
    private readonly Dictionary<int, List<VlyBullet_MultipleLink>> linkableBullets = [];

    /// <summary>Lets the bullet wait until the next bullet with the same link id is fired.</summary>
    public void AddBullet_Link(VlyBullet_Link bullet, int linkId) => Add(waitingBullets, bullet, linkId);

    public void AddBullet_Link(VlyBullet_MultipleLink bullet, int linkId) => Add(linkableBullets, bullet, linkId);

    /// <summary>Removes and returns the bullet that has waited longest.</summary>
    public VlyBullet_Link? GetBullet_Link(int linkId)
    {
        if (waitingBullets.GetValueOrDefault(linkId) is not [var first, ..] bullets)
            return null;
        bullets.RemoveAt(0);
        return first;
    }

    /// <summary>Fills the list with the bullets whose distance lies between the two limits, the oldest first.</summary>
    /// <param name="maxCount">The most bullets to find; 0 for all.</param>
    public void GetBullet_Link(
        List<VlyBullet_MultipleLink> found, VlyBullet_MultipleLink asking, int linkId, int maxCount, float minDistance, float maxDistance)
    {
        found.Clear();
        foreach (var bullet in linkableBullets.GetValueOrDefault(linkId) ?? [])
        {
            if (bullet == asking)
                continue;
            var distance = Vector3.Distance(bullet.GetPos(), asking.GetPos());
            if (distance < minDistance || distance > maxDistance)
                continue;
            found.Add(bullet);
            if (found.Count == maxCount)
                return;
        }
    }

    public void RemoveBullet_Link(VlyBullet_Link bullet, int linkId) => waitingBullets.GetValueOrDefault(linkId)?.Remove(bullet);

    /// <summary>Removes the bullet, and ends its links with other bullets.</summary>
    public void RemoveBullet_Link(VlyBullet_MultipleLink bullet, int linkId)
    {
        if (linkableBullets.GetValueOrDefault(linkId) is not { } bullets)
            return;
        bullets.Remove(bullet);
        foreach (var other in bullets)
            other.LinkTargets.Remove(bullet);
    }

    public void ClearBullet_Link()
    {
        waitingBullets.Clear();
        linkableBullets.Clear();
    }

    public void ReInit() => ClearBullet_Link();

    public void Release() => ClearBullet_Link();

    private static void Add<T>(Dictionary<int, List<T>> all, T bullet, int linkId)
    {
        if (!all.TryGetValue(linkId, out var bullets))
        {
            bullets = [];
            all.Add(linkId, bullets);
        }

        if (!bullets.Contains(bullet))
            bullets.Add(bullet);
    }
}
