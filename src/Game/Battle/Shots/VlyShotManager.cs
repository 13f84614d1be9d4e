namespace Proj_pavik;

/// <summary>Updates all active weapons once a frame, the latest first. Between battles, no weapon is added.</summary>
public sealed class VlyShotManager : IStageSingle
{
    private readonly List<VlyShotCtrl> shots = new(2048);
    private readonly HashSet<VlyShotCtrl> registeredShots = [];
    private bool acceptsShots;

    public void AddShot(VlyShotCtrl? shot)
    {
        if (acceptsShots && shot is not null && registeredShots.Add(shot))
            shots.Add(shot);
    }

    public void RemoveShot(VlyShotCtrl? shot)
    {
        if (shot is not null && registeredShots.Remove(shot))
            shots.Remove(shot);
    }

    public void UpdateShots(float elapsed)
    {
        for (var i = shots.Count - 1; i >= 0; i--)
        {
            // A weapon that ends may remove others from the list during this loop.
            if (i >= shots.Count)
                continue;
            var shot = shots[i];
            if (shot.IsAlive())
                shot.UpdateShot(elapsed);
            else
                RemoveShot(shot);
        }
    }

    public void ReInit()
    {
        Release();
        acceptsShots = true;
    }

    public void Release()
    {
        acceptsShots = false;
        shots.Clear();
        registeredShots.Clear();
    }
}
