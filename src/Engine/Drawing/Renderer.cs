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
            LookChanged();
        }
    }

    /// <summary>A copy that only this renderer draws with, made when first asked for.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (ownMaterial is null)
                LookChanged();
            return ownMaterial ??= material?.Copy() ?? new Material("", ShaderNames.Plain);
        }
    }

    /// <summary>Values of this renderer alone, laid over its material's by name; they do not break batches.</summary>
    public ShaderValues Values
    {
        get
        {
            if (values is null)
                LookChanged();
            return values ??= new ShaderValues();
        }
    }

    /// <summary>Whether it shows everywhere, or only inside or outside the sprite masks of the scene.</summary>
    [field: TemplateField]
    public MaskInteraction MaskInteraction
    {
        get;
        set
        {
            field = value;
            LookChanged();
        }
    }

    internal PackedMaterial Packed => PackedMaterial.Of(ownMaterial ?? material, values);

    void ILayerListener.LayerChanged() => UpdateEntry();

    /// <summary>Adds this renderer's quads to the frame.</summary>
    /// <param name="world">Takes points of its object to the world.</param>
    internal abstract void Draw(DrawList list, in Matrix4x4 world);

    /// <summary>Lets the next frames draw this picture without asking the renderer, until it looks different.</summary>
    private protected void Remember(Texture texture, in LocalPicture picture)
    {
        if (values is null && MaskInteraction == MaskInteraction.None)
            Holder!.PictureOf(Slot) = new KnownPicture { Texture = texture, Material = ownMaterial ?? material, Local = picture };
    }

    private protected void LookChanged()
    {
        if (Holder is not null)
            Holder.PictureOf(Slot) = default;
    }
}
