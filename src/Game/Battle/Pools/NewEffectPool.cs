namespace Proj_pavik;

/// <summary>The pool of everything that is only seen: hits, trails, explosions.</summary>
public sealed class NewEffectPool(Transform root) : NewObjectPool<EffectPoolObject>(root)
{
    /// <summary>Shows an effect at once if its template is there, otherwise when that is loaded.</summary>
    public void GetPoolObject_Async(string path, Vector3 position, Vector3 scale, Transform? parent)
    {
        if (IsIndexed(path))
            GetPoolObject(path, position, scale, parent);
        else if (AssetLoader.Instance.PrefabDic.TryGetValue(path, out var template))
            GetPoolObject(template, position, scale, parent);
        else
            ShowLoaded(path, position, scale, parent);
    }

    /// <summary>Loads the template, lets at least that many of its effects rest, then calls back, whether there is such a template or not.</summary>
    public void GetPoolObject_Async(string path, int count, Action? callback)
        => AssetLoader.Instance.AsyncLoadPrefab(path, template =>
        {
            var effects = new EffectPoolObject?[count];
            for (var i = 0; i < count; i++)
                effects[i] = GetPoolObject(template, Vector3.Zero, null);
            foreach (var effect in effects)
                Release(effect);
            callback?.Invoke();
        });

    protected override void OnGetObject(EffectPoolObject target)
    {
        base.OnGetObject(target);
        target.OnGet();
    }

    protected override EffectPoolObject CreatePoolComponent(SceneObject template) => template.AddComponent<EffectPoolObject>();

    // On its own, because capturing the arguments costs memory that the usual way should not pay.
    private void ShowLoaded(string path, Vector3 position, Vector3 scale, Transform? parent)
        => AssetLoader.Instance.AsyncLoadPrefab(path, template => GetPoolObject(template, position, scale, parent));
}
