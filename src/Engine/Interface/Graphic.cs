namespace Pavik.Engine;

/// <summary>A visible part of the interface; its mesh is kept until something it is made of changes.</summary>
public abstract class Graphic : Component
{
    [TemplateField] private Material? material;
    private readonly UiMesh mesh = new();
    private Material? ownMaterial;
    private bool isMeshStale = true;
    private Rect builtArea;

    [field: TemplateField]
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>None draws with the plain shader. Reading it for a change needs <see cref="OwnMaterial"/>.</summary>
    public Material? Material
    {
        get => ownMaterial ?? material;
        set
        {
            material = value;
            ownMaterial = null;
        }
    }

    /// <summary>A copy that only this graphic draws with, made when first asked for.</summary>
    public Material OwnMaterial => ownMaterial ??= material?.Copy() ?? new Material("", ShaderNames.Plain);

    /// <summary>Whether pointers can hit it.</summary>
    [field: TemplateField]
    public bool IsPointerTarget { get; set; } = true;

    /// <summary>Whether masks around it cut it.</summary>
    [field: TemplateField]
    public bool IsMaskable { get; set; } = true;

    /// <summary>Turns the masks around it inside out: it shows only where they do not.</summary>
    [field: TemplateField]
    public bool ShowsOutsideMasks { get; set; }

    /// <summary>Multiplied with the colours of the finished mesh, which is not built anew for it.</summary>
    public Color Tint { get; set; } = Color.White;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>What the mesh's coordinates speak of; none draws plain colour.</summary>
    public virtual Texture? MainTexture => null;

    internal UiMesh Mesh
    {
        get
        {
            // A moved pivot shifts the rectangle without resizing it.
            if (isMeshStale || RectTransform.Rect != builtArea)
                Rebuild();
            return mesh;
        }
    }

    /// <summary>The material after what the components beside the graphic make of it.</summary>
    internal Material? FinalMaterial
    {
        get
        {
            var final = Material;
            foreach (var component in SceneObject.Components)
                if (component is IMaterialEffect { IsRunning: true } effect)
                    final = Apply(effect, component, final);
            return final;
        }
    }

    /// <summary>Builds the mesh anew before it is next drawn or read.</summary>
    public virtual void MarkMeshStale() => isMeshStale = true;

    /// <summary>Whether a point of the rectangle, in the graphic's own space, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 localPoint) => true;

    protected abstract void BuildMesh(UiMesh mesh);

    /// <summary>Changes a setting that the mesh is built from.</summary>
    protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        MarkMeshStale();
    }

    internal override void EnterWorld()
    {
        MarkMeshStale();
        Runtime.Current.Canvases.MarkStale();
    }

    internal override void LeaveWorld() => Runtime.Current.Canvases.MarkStale();

    internal override void LosePlace() => Runtime.Current.Canvases.MarkStale();

    private static Material? Apply(IMaterialEffect effect, Component component, Material? material)
    {
        try
        {
            return effect.Modify(material);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{component}, which is switched off");
            component.Enabled = false;
            return material;
        }
    }

    private void Rebuild()
    {
        // Cleared first: what the effects ask of the graphic must not build it again.
        isMeshStale = false;
        builtArea = RectTransform.Rect;
        mesh.Clear();
        try
        {
            BuildMesh(mesh);
            for (var i = 0; i < SceneObject.Components.Length; i++)
                if (SceneObject.Components[i] is IMeshEffect { IsRunning: true } effect)
                    effect.Modify(mesh);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{this}, while its mesh was built");
        }
    }
}
