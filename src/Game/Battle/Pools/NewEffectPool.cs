namespace Proj_pavik;

/// <summary>The pool of visual effects, such as trails and explosions.</summary>
public sealed class NewEffectPool(Transform root) : NewObjectPool<EffectPoolObject>(root)
{
    /// <summary>Shows an effect, at once or as soon as its template is loaded.</summary>
    public void GetPoolObject_Async(string path, Vector3 position, Vector3 scale, Transform? parent)
    {
        if (HasTemplate(path))
            GetPoolObject(path, position, scale, parent);
        else if (AssetLoader.Instance.PrefabDic.TryGetValue(path, out var template))
            GetPoolObject(template, position, scale, parent);
        else
            LoadAndShow(path, position, scale, parent);
    }

    /// <summary>Loads the template and puts at least so many of its effects into the pool. Then calls back, even if there is no such template.</summary>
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

    // This is a separate method because of its lambda: inside GetPoolObject_Async, the lambda's closure would be allocated in every call.
    private void LoadAndShow(string path, Vector3 position, Vector3 scale, Transform? parent)
        => AssetLoader.Instance.AsyncLoadPrefab(path, template => GetPoolObject(template, position, scale, parent));
}
