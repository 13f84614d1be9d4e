namespace Pavik.Engine;

/// <summary>Something in the scene that cameras draw.</summary>
public abstract class Renderer : SortedComponent, ILayerListener
{
    [TemplateField] private Material? material;
    private Material? ownMaterial;
    private ShaderValues? values;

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
    public ShaderValues Values => values ??= new ShaderValues();

    /// <summary>Whether it shows everywhere, or only inside or outside the sprite masks of the scene.</summary>
    [field: TemplateField]
    public MaskInteraction MaskInteraction { get; set; }

    /// <summary>Its place in the drawing system's list.</summary>
    internal int Slot { get; set; }

    /// <summary>The transform without the way over the scene object, for the lists that the frame walks.</summary>
    internal Transform Place { get; private set; } = null!;

    internal PackedMaterial Packed => PackedMaterial.Of(ownMaterial ?? material, values);

    internal override void EnterWorld()
    {
        base.EnterWorld();
        Place = Transform;
        Runtime.Current.Drawing.Add(this);
    }

    internal override void LeaveWorld() => Runtime.Current.Drawing.Remove(this);

    void ILayerListener.LayerChanged()
    {
        if ((State & ComponentState.InWorld) != 0)
            Runtime.Current.Drawing.LayerChanged(this);
    }

    /// <summary>Adds this renderer's quads to the frame.</summary>
    internal abstract void Draw(DrawList list);
}
