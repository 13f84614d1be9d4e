namespace Pavik.Engine;

/// <summary>Base class of the visible parts of the interface, such as texts and images. The mesh is only built again after a change.</summary>
public abstract class Graphic : Component
{
    [TemplateField] private Material? material;
    private readonly UiMesh mesh = new();
    private Material? ownMaterial;
    private bool isMeshStale = true;
    private Rect meshArea;

    [field: TemplateField]
    public Color Color { get; set => SetAndInvalidateMesh(ref field, value); } = Color.White;

    /// <summary>The material; without one, the plain shader is used. To change the values for this graphic alone, use <see cref="OwnMaterial"/>.</summary>
    public Material? Material
    {
        get => ownMaterial ?? material;
        set
        {
            material = value;
            ownMaterial = null;
        }
    }

    /// <summary>A copy of the material for this graphic alone, made when it is first read.</summary>
    public Material OwnMaterial => ownMaterial ??= material?.Copy() ?? new Material("", ShaderNames.Plain);

    /// <summary>Whether pointers can hit the graphic.</summary>
    [field: TemplateField]
    public bool IsPointerTarget { get; set; } = true;

    /// <summary>Whether the masks above the graphic in the hierarchy cut it.</summary>
    [field: TemplateField]
    public bool IsMaskable { get; set; } = true;

    /// <summary>Whether the graphic is shown only outside the masks around it, and not inside them.</summary>
    [field: TemplateField]
    public bool ShowsOutsideMasks { get; set; }

    /// <summary>A colour by which the colours of the mesh are multiplied. Changing it does not rebuild the mesh.</summary>
    public Color Tint { get; set; } = Color.White;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The texture to which the mesh's coordinates refer; if it is null, the mesh has plain colours.</summary>
    public virtual Texture? MainTexture => null;

    internal UiMesh Mesh
    {
        get
        {
            // Compares the whole rectangle, because a moved pivot shifts it without resizing it.
            if (isMeshStale || RectTransform.Rect != meshArea)
                RebuildMesh();
            return mesh;
        }
    }

    /// <summary>The material after the changes by other components of the object.</summary>
    internal Material? FinalMaterial
    {
        get
        {
            var final = Material;
            foreach (var component in SceneObject.Components)
                if (component is IMaterialEffect { IsRunning: true } effect)
                    final = ApplyMaterialEffect(effect, component, final);
            return final;
        }
    }

    /// <summary>Builds the mesh anew before it is next drawn or read.</summary>
    public virtual void InvalidateMesh() => isMeshStale = true;

    /// <summary>Whether a point of the rectangle, in the graphic's own space, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 localPoint) => true;

    protected abstract void BuildMesh(UiMesh mesh);

    /// <summary>Changes a setting that the mesh is built from.</summary>
    protected void SetAndInvalidateMesh<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        InvalidateMesh();
    }

    internal override void RegisterWithEngine()
    {
        InvalidateMesh();
        Runtime.Current.CanvasSystem.InvalidateDrawOrder();
    }

    internal override void UnregisterFromEngine() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    internal override void OnHierarchyChanged() => Runtime.Current.CanvasSystem.InvalidateDrawOrder();

    private static Material? ApplyMaterialEffect(IMaterialEffect effect, Component component, Material? material)
    {
        try
        {
            return effect.ModifyMaterial(material);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{component} could not change a material and has been switched off");
            component.Enabled = false;
            return material;
        }
    }

    private void RebuildMesh()
    {
        // Set before the mesh is built, because effects may read this graphic's mesh meanwhile, which must not build it again.
        isMeshStale = false;
        meshArea = RectTransform.Rect;
        mesh.Clear();
        try
        {
            BuildMesh(mesh);
            for (var i = 0; i < SceneObject.Components.Length; i++)
                if (SceneObject.Components[i] is IMeshEffect { IsRunning: true } effect)
                    effect.ModifyMesh(mesh);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The mesh of {this} could not be built");
        }
    }
}
