using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The values of a material, combined with those of one renderer, as the draw list copies them. Packed again only after a change.</summary>
internal sealed class PackedMaterial
{
    private readonly Vector4[] shaderVectors = new Vector4[FrameData.VectorsPerShaderBlock];
    private Vector4 texturePlacement;
    private uint tint;
    private Material? material;
    private int materialVersion = -1;
    private int rendererValuesVersion = -1;

    private PackedMaterial(Shader shader) => Pack(shader, null, null);

    public PackedMaterial() : this(ShaderTable.Plain) { }

    /// <summary>Used for everything that has no material.</summary>
    public static PackedMaterial Plain { get; } = new();

    /// <summary>Used to draw the shapes of masks into the stencil buffer.</summary>
    public static PackedMaterial ForMaskShapes { get; } = new(new Shader("", ShaderEffect.Shape));

    /// <summary>The shader effect and the share of additive light, as in <see cref="Vertex.Kind"/>.</summary>
    public uint VertexKind { get; private set; }

    public Texture? MainTexture { get; private set; }

    public Texture? SecondTexture { get; private set; }

    public EngineShaderInput EngineInput { get; private set; }

    /// <summary>Whether the corners must be changed after the renderer has written them.</summary>
    public bool ChangesCorners { get; private set; }

    public bool HasShaderVectors { get; private set; }

    /// <summary>Whether a quad with alpha 0 need not be drawn, because it neither shows anything nor writes into the stencil buffer.</summary>
    public bool SkipsTransparentQuads => (VertexKind >> 8 & byte.MaxValue) == (uint)ShaderEffect.Plain;

    /// <summary>Whether the material adds light to what is behind, instead of covering it.</summary>
    public bool IsAdditive => VertexKind >> 16 != 0;

    /// <summary>Whether quads with this material need neither shader values nor changes to their corners.</summary>
    public bool IsPlain { get; private set; }

    public ReadOnlySpan<Vector4> ShaderVectors => shaderVectors;

    /// <summary>The index of this material in the present frame's list, if it is there, and where its vectors begin in the frame's values.</summary>
    public int FrameMaterialIndex { get; set; }

    public uint FrameShaderValuesIndex { get; set; }

    public static PackedMaterial Of(Material? material, ShaderValues? values)
    {
        if (values is null || values.IsEmpty)
            return material?.PackedMaterial.Refresh(material, null) ?? Plain;
        return values.PackedMaterial.Refresh(material, values);
    }

    /// <summary>Applies the material's tint, and the scale and offset of its texture, to these corners.</summary>
    public void ApplyToCorners(Span<Vertex> corners)
    {
        if (tint != PackedColor.White)
            foreach (ref var corner in corners)
                corner.Color = PackedColor.Multiply(corner.Color, tint);
        if (texturePlacement != ShaderTable.WholeTexturePlacement)
            foreach (ref var corner in corners)
                corner.Uv = corner.Uv * new Vector2(texturePlacement.X, texturePlacement.Y) + new Vector2(texturePlacement.Z, texturePlacement.W);
    }

    private PackedMaterial Refresh(Material? newMaterial, ShaderValues? values)
    {
        var newMaterialVersion = newMaterial?.ShaderValues.Version ?? 0;
        var newValuesVersion = values?.Version ?? 0;
        if (material == newMaterial && materialVersion == newMaterialVersion && rendererValuesVersion == newValuesVersion)
            return this;
        material = newMaterial;
        materialVersion = newMaterialVersion;
        rendererValuesVersion = newValuesVersion;
        Pack(newMaterial?.ShaderDefinition ?? ShaderTable.Plain, newMaterial?.ShaderValues, values);
        return this;
    }

    private void Pack(Shader shader, ShaderValues? below, ShaderValues? above)
    {
        shaderVectors.AsSpan().Clear();
        var numbers = MemoryMarshal.Cast<Vector4, float>(shaderVectors.AsSpan());
        foreach (var parameter in shader.Parameters)
        {
            var value = FindVectorOrDefault(parameter.Name, parameter.Default, below, above);
            for (var i = 0; i < parameter.Count; i++)
                numbers[parameter.FirstIndex + i] = value[i];
        }

        MainTexture = FindTexture(ShaderValues.MainTextureName, below, above);
        SecondTexture = null;
        foreach (var name in shader.SecondTextureNames)
            SecondTexture ??= FindTexture(name, below, above);
        if (shader.SecondTextureNames.Length > 0)
            numbers[ShaderTable.SecondTextureSlotIndex] = -1;

        var additive = FindVectorOrDefault(ShaderValues.AdditiveShareName, new Vector4(shader.AdditiveShare), below, above).X;
        VertexKind = (uint)shader.Effect << 8 | (uint)(Math.Clamp(additive, 0, 1) * 255 + 0.5f) << 16;
        texturePlacement = FindVectorUnlessShaderReadsIt(ShaderValues.MainTextureName, ShaderTable.WholeTexturePlacement, shader, below, above);
        var color = FindVectorUnlessShaderReadsIt(ShaderValues.TintName, Vector4.One, shader, below, above);
        tint = new Color(color.X, color.Y, color.Z, color.W).PackedRgba;
        EngineInput = shader.EngineInput;
        ChangesCorners = tint != PackedColor.White
            || texturePlacement != ShaderTable.WholeTexturePlacement
            || EngineInput is EngineShaderInput.TextureArea or EngineShaderInput.Position;
        HasShaderVectors = shader.Parameters.Length > 0 || shader.EngineInput != EngineShaderInput.None;
        IsPlain = !HasShaderVectors && !ChangesCorners;
    }

    private static Vector4 FindVectorUnlessShaderReadsIt(string name, Vector4 initial, Shader shader, ShaderValues? below, ShaderValues? above)
        => shader.ReadsValue(name) ? initial : FindVectorOrDefault(name, initial, below, above);

    private static Vector4 FindVectorOrDefault(string name, Vector4 initial, ShaderValues? below, ShaderValues? above)
    {
        if (above is not null && above.TryGetVector(name, out var value))
            return value;
        return below is not null && below.TryGetVector(name, out value) ? value : initial;
    }

    private static Texture? FindTexture(string name, ShaderValues? below, ShaderValues? above)
        => above?.GetTexture(name) ?? below?.GetTexture(name);
}
