namespace Pavik.Engine;

/// <summary>A renderer's shader values with a colour of one slot multiplied in; made anew only when either has changed.</summary>
internal sealed class TintedShaderValues
{
    private readonly ShaderValues values = new();
    private int sourceVersion = -1;
    private Color color;

    public ShaderValues GetTintedValues(ShaderValues source, Color newColor)
    {
        if (sourceVersion == source.Version && color == newColor)
            return values;
        sourceVersion = source.Version;
        color = newColor;
        values.Clear();
        values.Merge(source);
        values.SetColor(ShaderValues.TintName, source.Has(ShaderValues.TintName) ? source.GetColor(ShaderValues.TintName) * newColor : newColor);
        return values;
    }
}
