namespace Proj_pavik;

/// <summary>The pool of enemy ships.</summary>
public sealed class EnemyPool(Transform root) : NewObjectPool<ShipView>(root)
{
    /// <summary>Loads the template and puts a ship into the pool, so that the first enemy can appear at once. Calls back even without a template.</summary>
    public void Preload(string path, Action callback)
        => AssetLoader.Instance.AsyncLoadPrefab(path, template =>
        {
            if (template.IsAlive())
                Release(GetPoolObject(path, Vector3.Zero, KeepScale, null));
            callback();
        });

    protected override void OnReleaseObject(ShipView target)
    {
        target.GetComponentInChildren<ShipFadeCtr>(includeInactive: true)?.ResetFade();
        base.OnReleaseObject(target);
    }
}
