using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The values of a material, combined with those of one renderer, in the form that the draw list copies. They are packed again only after a change.</summary>
internal sealed class PackedMaterial
{
    private readonly Vector4[] vectors = new Vector4[FrameData.ValuesPerBlock];
    private Vector4 placement;
    private uint tint;
    private Material? material;
    private int materialVersion = -1;
    private int valuesVersion = -1;

    private PackedMaterial(Shader shader) => Pack(shader, null, null);

    public PackedMaterial() : this(ShaderTable.Plain) { }

    /// <summary>Used for everything that has no material.</summary>
    public static PackedMaterial Plain { get; } = new();

    /// <summary>Used to draw the shapes of masks into the stencil buffer.</summary>
    public static PackedMaterial Shape { get; } = new(new Shader("", ShaderEffect.Shape));

    /// <summary>The shader effect and the share of additive light, as in <see cref="Vertex.Kind"/>.</summary>
    public uint Kind { get; private set; }

    public Texture? MainTexture { get; private set; }

    public Texture? SecondTexture { get; private set; }

    public CornerData CornerData { get; private set; }

    /// <summary>Whether the corners must be changed after the renderer has written them.</summary>
    public bool ChangesCorners { get; private set; }

    public bool HasVectors { get; private set; }

    /// <summary>Whether a quad with alpha 0 need not be drawn, because this material then shows nothing and does not write into the stencil buffer either.</summary>
    public bool FadesOut => (Kind >> 8 & byte.MaxValue) == (uint)ShaderEffect.Plain;

    /// <summary>Whether the material adds light to what is behind, instead of covering it.</summary>
    public bool IsLight => Kind >> 16 != 0;

    /// <summary>Whether quads with this material need neither shader values nor changes to their corners.</summary>
    public bool IsPlain { get; private set; }

    public ReadOnlySpan<Vector4> Vectors => vectors;

    /// <summary>The index of this material in the present frame's list of materials, if the list has it, and where its vectors begin in the frame's values.</summary>
    public int FramePlace { get; set; }

    public uint FrameValues { get; set; }

    public static PackedMaterial Of(Material? material, ShaderValues? values)
    {
        if (values is null || values.IsEmpty)
            return material?.Packed.Refresh(material, null) ?? Plain;
        return values.Packed.Refresh(material, values);
    }

    /// <summary>Applies the material's tint, and the scale and offset of its texture, to these corners.</summary>
    public void ChangeCorners(Span<Vertex> corners)
    {
        if (tint != PackedColor.White)
            foreach (ref var corner in corners)
                corner.Color = PackedColor.Multiply(corner.Color, tint);
        if (placement != ShaderTable.WholeTexture)
            foreach (ref var corner in corners)
                corner.Uv = corner.Uv * new Vector2(placement.X, placement.Y) + new Vector2(placement.Z, placement.W);
    }

    private PackedMaterial Refresh(Material? newMaterial, ShaderValues? values)
    {
        var newMaterialVersion = newMaterial?.Values.Version ?? 0;
        var newValuesVersion = values?.Version ?? 0;
        if (material == newMaterial && materialVersion == newMaterialVersion && valuesVersion == newValuesVersion)
            return this;
        material = newMaterial;
        materialVersion = newMaterialVersion;
        valuesVersion = newValuesVersion;
        Pack(newMaterial?.Definition ?? ShaderTable.Plain, newMaterial?.Values, values);
        return this;
    }

    private void Pack(Shader shader, ShaderValues? below, ShaderValues? above)
    {
        vectors.AsSpan().Clear();
        var numbers = MemoryMarshal.Cast<Vector4, float>(vectors.AsSpan());
        foreach (var place in shader.Places)
        {
            var value = Find(place.Name, place.Default, below, above);
            for (var i = 0; i < place.Count; i++)
                numbers[place.First + i] = value[i];
        }

        MainTexture = FindTexture(ShaderValues.MainTexture, below, above);
        SecondTexture = null;
        foreach (var name in shader.SecondTexture)
            SecondTexture ??= FindTexture(name, below, above);
        if (shader.SecondTexture.Length > 0)
            numbers[ShaderTable.SecondTexturePlace] = -1;

        var additive = Find(ShaderValues.Additive, new Vector4(shader.Additive), below, above).X;
        Kind = (uint)shader.Effect << 8 | (uint)(Math.Clamp(additive, 0, 1) * 255 + 0.5f) << 16;
        placement = FindUnread(ShaderValues.MainTexture, ShaderTable.WholeTexture, shader, below, above);
        var color = FindUnread(ShaderValues.Tint, Vector4.One, shader, below, above);
        tint = new Color(color.X, color.Y, color.Z, color.W).Packed;
        CornerData = shader.CornerData;
        ChangesCorners = tint != PackedColor.White || placement != ShaderTable.WholeTexture || CornerData is CornerData.TextureArea or CornerData.Place;
        HasVectors = shader.Places.Length > 0 || shader.CornerData != CornerData.None;
        IsPlain = !HasVectors && !ChangesCorners;
    }

    private static Vector4 FindUnread(string name, Vector4 initial, Shader shader, ShaderValues? below, ShaderValues? above)
        => shader.Reads(name) ? initial : Find(name, initial, below, above);

    private static Vector4 Find(string name, Vector4 initial, ShaderValues? below, ShaderValues? above)
    {
        if (above is not null && above.TryGetVector(name, out var value))
            return value;
        return below is not null && below.TryGetVector(name, out value) ? value : initial;
    }

    private static Texture? FindTexture(string name, ShaderValues? below, ShaderValues? above)
        => above?.GetTexture(name) ?? below?.GetTexture(name);
}
