namespace Pavik.Engine;

/// <summary>Something that cameras draw, in one order with everything else: sorting layer, order, distance, hierarchy.</summary>
public abstract class Renderer : Component
{
    [TemplateField] private Material? material;
    private Material? ownMaterial;

    /// <summary>A layer's name from <see cref="SortingLayers"/>.</summary>
    [field: TemplateField]
    public string SortingLayer { get; set; } = SortingLayers.Default;

    [field: TemplateField]
    public int SortingOrder { get; set; }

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

    /// <summary>A copy that only this renderer draws with, made when first asked for.</summary>
    public Material OwnMaterial => ownMaterial ??= material?.Copy() ?? new Material("", ShaderNames.Plain);

    /// <summary>Values of this renderer alone, laid over its material's by name; they do not break batches.</summary>
    public ShaderValues Values { get; } = new();

    internal override void EnterWorld() => Runtime.Current.Drawing.Add(this);

    internal override void LeaveWorld() => Runtime.Current.Drawing.Remove(this);

    /// <summary>Adds this renderer's quads to the frame.</summary>
    internal abstract void Draw(DrawList list);
}
