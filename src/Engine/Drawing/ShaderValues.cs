namespace Pavik.Engine;

/// <summary>Named values for a shader: those of a material, or those with which a single renderer replaces values of its material.</summary>
public sealed class ShaderValues
{
    /// <summary>The names of the three values that every shader has: its texture, a colour to multiply with, and the share of additive light.</summary>
    public const string MainTextureName = "_MainTex";
    public const string TintName = "_Color";
    public const string AdditiveShareName = "_Additive";

    // There are only a few names, and a loop finds one of them faster than a dictionary would.
    private Entry[] entries = [];
    private int count;
    private PackedMaterial? packedMaterial;

    /// <summary>Grows with every change, so that packed copies know when they are old.</summary>
    internal int Version { get; private set; }

    internal bool IsEmpty => count == 0;

    /// <summary>These values, combined with those of the material with which they were last drawn.</summary>
    internal PackedMaterial PackedMaterial => packedMaterial ??= new PackedMaterial();

    public bool Has(string name) => TryGetVector(name, out _) || GetTexture(name) is not null;

    public float GetFloat(string name) => GetVector(name).X;

    public Vector4 GetVector(string name) => TryGetVector(name, out var value) ? value : default;

    public Color GetColor(string name)
    {
        var value = GetVector(name);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Texture? GetTexture(string name)
    {
        var index = IndexOf(name);
        return index < 0 ? null : entries[index].Texture;
    }

    /// <summary>How often the texture of that name repeats across what is drawn.</summary>
    public Vector2 GetTextureScale(string name)
    {
        var placement = GetTexturePlacement(name);
        return new Vector2(placement.X, placement.Y);
    }

    public Vector2 GetTextureOffset(string name)
    {
        var placement = GetTexturePlacement(name);
        return new Vector2(placement.Z, placement.W);
    }

    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public void SetColor(string name, Color value) => SetVector(name, new Vector4(value.R, value.G, value.B, value.A));

    public void SetVector(string name, Vector4 value)
    {
        ref var entry = ref FindOrAdd(name);
        if (entry.Vector == value)
            return;
        entry.Vector = value;
        Version++;
    }

    public void SetTexture(string name, Texture? value)
    {
        ref var entry = ref FindOrAdd(name);
        if (entry.Texture == value)
            return;
        entry.Texture = value;
        Version++;
    }

    public void SetTextureScale(string name, Vector2 scale)
        => SetVector(name, GetTexturePlacement(name) with { X = scale.X, Y = scale.Y });

    public void SetTextureOffset(string name, Vector2 offset)
        => SetVector(name, GetTexturePlacement(name) with { Z = offset.X, W = offset.Y });

    public void Clear()
    {
        Array.Clear(entries, 0, count);
        count = 0;
        Version++;
    }

    /// <summary>Copies all values of the other object into this one; values that only this object has stay as they are.</summary>
    public void Merge(ShaderValues other)
    {
        foreach (ref readonly var entry in other.entries.AsSpan(0, other.count))
        {
            if (entry.Vector is { } vector)
                SetVector(entry.Name, vector);
            if (entry.Texture is { } texture)
                SetTexture(entry.Name, texture);
        }
    }

    internal bool TryGetVector(string name, out Vector4 value)
    {
        var index = IndexOf(name);
        var found = index < 0 ? null : entries[index].Vector;
        value = found.GetValueOrDefault();
        return found.HasValue;
    }

    // A texture's scale and offset share its name: the vector is (scale x, scale y, offset x, offset y).
    private Vector4 GetTexturePlacement(string name) => TryGetVector(name, out var placement) ? placement : new Vector4(1, 1, 0, 0);

    private ref Entry FindOrAdd(string name)
    {
        var index = IndexOf(name);
        if (index >= 0)
            return ref entries[index];
        if (count == entries.Length)
            Array.Resize(ref entries, Math.Max(4, count * 2));
        entries[count].Name = name;
        return ref entries[count++];
    }

    private int IndexOf(string name)
    {
        for (var i = 0; i < count; i++)
            if (entries[i].Name == name)
                return i;
        return -1;
    }

    private struct Entry
    {
        public string Name;
        public Vector4? Vector;
        public Texture? Texture;
    }
}
