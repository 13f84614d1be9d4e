namespace Ferrox;

/// <summary>A scene object in its pool: active while in use, switched off under the pool's root while idle.</summary>
internal sealed class NormalObject(string assetName, SceneObject instance, Transform poolRoot) : ObjectBase(assetName, instance)
{
    private Transform? savedParent;

    public SceneObject Instance => instance;

    protected internal override void OnSpawn()
    {
        if (!instance.IsAlive())
            return;
        if (savedParent.IsAlive())
            instance.Transform.SetParent(savedParent, keepWorld: false);
        instance.SetActive(true);
    }

    protected internal override void OnUnspawn()
    {
        if (!instance.IsAlive())
            return;
        savedParent = instance.Transform.Parent;
        instance.SetActive(false);
        instance.Transform.SetParent(poolRoot, keepWorld: false);
    }

    protected internal override void Release() => UIFormHelper.ReleaseUIForm(null, instance);
}
