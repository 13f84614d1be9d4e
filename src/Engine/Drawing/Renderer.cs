namespace Pavik.Engine;

/// <summary>Base class of everything in the scene that cameras draw.</summary>
public abstract class Renderer : SortedComponent, ILayerListener
{
    [TemplateField] private Material? material;
    private Material? ownMaterial;
    private ShaderValues? shaderValues;

    /// <summary>The material; most renderers use the plain shader without one. To change values for this renderer, use <see cref="OwnMaterial"/>.</summary>
    public Material? Material
    {
        get => ownMaterial ?? material;
        set
        {
            material = value;
            ownMaterial = null;
            InvalidateCachedPicture();
        }
    }

    /// <summary>A copy of the material for this renderer alone, made when it is first read.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (ownMaterial is null)
                InvalidateCachedPicture();
            return ownMaterial ??= material?.Copy() ?? new Material("", ShaderNames.Plain);
        }
    }

    /// <summary>Shader values for this renderer alone, in place of its material's. Renderers with different values can still share a draw call.</summary>
    public ShaderValues ShaderValues
    {
        get
        {
            if (shaderValues is null)
                InvalidateCachedPicture();
            return shaderValues ??= new ShaderValues();
        }
    }

    /// <summary>Whether the renderer is drawn everywhere, or only inside or only outside the sprite masks of the scene.</summary>
    [field: TemplateField]
    public MaskInteraction MaskInteraction
    {
        get;
        set
        {
            field = value;
            InvalidateCachedPicture();
        }
    }

    internal PackedMaterial PackedMaterial => PackedMaterial.Of(ownMaterial ?? material, shaderValues);

    void ILayerListener.OnLayerChanged() => UpdateEntry();

    /// <summary>Adds this renderer's quads to the frame.</summary>
    /// <param name="world">The matrix that converts points from the object's own space to the world.</param>
    internal abstract void Draw(DrawList list, in Matrix4x4 world);

    /// <summary>Stores the picture that this renderer shows. Until the renderer changes, frames draw it without calling <see cref="Draw"/>.</summary>
    private protected void CachePictureIfPossible(Texture texture, in LocalQuad quad)
    {
        if (shaderValues is null && MaskInteraction == MaskInteraction.None)
            OwningList!.GetPictureRef(Slot) = new CachedPicture { Texture = texture, Material = ownMaterial ?? material, LocalQuad = quad };
    }

    private protected void InvalidateCachedPicture()
    {
        if (OwningList is not null)
            OwningList.GetPictureRef(Slot) = default;
    }
}
