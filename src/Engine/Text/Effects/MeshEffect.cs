namespace Pavik.Engine;

/// <summary>Base of the components that rewrite the mesh of the graphic on their object; switching such a component on or off rebuilds the graphic.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    public Graphic? Graphic => GetComponent<Graphic>();

    public abstract void ModifyMesh(UiMesh mesh);

    internal override void RegisterWithEngine() => Graphic?.InvalidateMesh();

    internal override void UnregisterFromEngine() => Graphic?.InvalidateMesh();

    /// <summary>Changes a setting that the mesh depends on.</summary>
    protected void SetAndInvalidateMesh<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        Graphic?.InvalidateMesh();
    }
}
