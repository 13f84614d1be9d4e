namespace Ferrox;

/// <summary>A cell or another part of a window of which there can be several.</summary>
public abstract class BaseItem : UIObject
{
    /// <summary>Whether the scene object is destroyed together with the item.</summary>
    protected virtual bool OwnsObject => true;

    /// <summary>Binds the item to a copy of the template.</summary>
    public void Instantiate(SceneObject template, Transform parent) => initGameObject(template.Clone(parent));

    /// <inheritdoc cref="Instantiate(SceneObject, Transform)"/>
    public void Instantiate(IUIoutlet template, Transform parent) => Instantiate(template.MgameObject, parent);

    /// <summary>Binds the item to an object that is there already.</summary>
    public void InstantiateNoNewItem(SceneObject target) => initGameObject(target);

    public virtual void Refresh() { }

    public override void Dispose()
    {
        if (OwnsObject)
            GlobalEngineAPI.Destroy(gameObject);
        base.Dispose();
    }
}
