namespace Pavik.Engine;

/// <summary>Base of the components that rewrite the mesh of the graphic on their object; switching such a component on or off rebuilds the graphic.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    public Graphic? Graphic => GetComponent<Graphic>();

    public abstract void Modify(UiMesh mesh);

    internal override void EnterWorld() => Graphic?.MarkMeshStale();

    internal override void LeaveWorld() => Graphic?.MarkMeshStale();

    /// <summary>Changes a setting that the mesh depends on.</summary>
    protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Graphic?.MarkMeshStale();
    }
}
