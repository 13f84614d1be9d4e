namespace Ferrox;

/// <summary>A scene object in a pool. It is active while it is used. Otherwise it is inactive, and a child of the pool's root.</summary>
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
