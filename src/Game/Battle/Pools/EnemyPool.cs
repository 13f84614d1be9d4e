namespace Proj_pavik;

/// <summary>The pool of enemy ships.</summary>
public sealed class EnemyPool(Transform root) : NewObjectPool<ShipView>(root)
{
    /// <summary>Loads the template and lets one of its ships rest, so that the first to fight finds everything ready; then calls back, whether there is such a template or not.</summary>
    public void Prepare(string path, Action callback)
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
