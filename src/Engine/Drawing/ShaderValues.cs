namespace Pavik.Engine;

/// <summary>Named values for a shader: those of a material, or those one renderer lays over its material's.</summary>
public class ShaderValues
{
    private readonly Dictionary<string, Vector4> numbers = [];
    private readonly Dictionary<string, Texture> textures = [];

    /// <summary>Grows with every change, so that packed copies know when they are old.</summary>
    internal int Version { get; private set; }

    internal IReadOnlyDictionary<string, Vector4> Numbers => numbers;

    public bool Has(string name) => numbers.ContainsKey(name) || textures.ContainsKey(name);

    public float GetFloat(string name) => GetVector(name).X;

    public Vector4 GetVector(string name) => numbers.GetValueOrDefault(name);

    public Color GetColor(string name)
    {
        var value = GetVector(name);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public void SetColor(string name, Color value) => SetVector(name, new Vector4(value.R, value.G, value.B, value.A));

    public void SetVector(string name, Vector4 value)
    {
        if (numbers.TryGetValue(name, out var old) && old == value)
            return;
        numbers[name] = value;
        Version++;
    }

    public void SetTexture(string name, Texture? value)
    {
        if (value is null)
            textures.Remove(name);
        else
            textures[name] = value;
        Version++;
    }

    public void Clear()
    {
        numbers.Clear();
        textures.Clear();
        Version++;
    }

    /// <summary>Lays the other's values over these; names that only stand here stay.</summary>
    public void Merge(ShaderValues other)
    {
        foreach (var (name, value) in other.numbers)
            SetVector(name, value);
        foreach (var (name, texture) in other.textures)
            SetTexture(name, texture);
    }
}
