namespace Pavik.Engine;

/// <summary>A visible part of the interface; its mesh is kept until something it is made of changes.</summary>
public abstract class Graphic : Component
{
    private static readonly List<IMeshEffect> Effects = [];

    [TemplateField] private Color color = Color.White;
    [TemplateField] private Material? material;
    private readonly UiMesh mesh = new();
    private bool isMeshStale = true;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            MarkMeshStale();
        }
    }

    /// <summary>None draws with the plain shader.</summary>
    public Material? Material
    {
        get => material;
        set => material = value;
    }

    /// <summary>Whether pointers can hit it.</summary>
    [field: TemplateField]
    public bool IsPointerTarget { get; set; } = true;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>What the mesh's coordinates speak of; none draws plain colour.</summary>
    public virtual Texture? MainTexture => null;

    internal UiMesh Mesh
    {
        get
        {
            if (isMeshStale)
                Rebuild();
            return mesh;
        }
    }

    /// <summary>Builds the mesh anew before it is next drawn or read.</summary>
    public void MarkMeshStale() => isMeshStale = true;

    /// <summary>Whether a point of the rectangle, in the graphic's own space, belongs to the graphic.</summary>
    public virtual bool IsHit(Vector2 localPoint) => true;

    protected abstract void BuildMesh(UiMesh mesh);

    internal override void EnterWorld()
    {
        MarkMeshStale();
        Runtime.Current.Canvases.Add(this);
    }

    internal override void LeaveWorld() => Runtime.Current.Canvases.Remove(this);

    private void Rebuild()
    {
        // Cleared first: what the effects ask of the graphic must not build it again.
        isMeshStale = false;
        mesh.Clear();
        BuildMesh(mesh);
        Effects.Clear();
        SceneObject.GetComponents(Effects);
        foreach (var effect in Effects)
            if (effect.IsRunning)
                effect.Modify(mesh);
    }
}
