namespace Pavik.Engine;

/// <summary>A renderer's shader values with a colour of one slot multiplied in; made anew only when either has changed.</summary>
internal sealed class TintedValues
{
    private readonly ShaderValues values = new();
    private int version = -1;
    private Color color;

    public ShaderValues Of(ShaderValues source, Color newColor)
    {
        if (version == source.Version && color == newColor)
            return values;
        version = source.Version;
        color = newColor;
        values.Clear();
        values.Merge(source);
        values.SetColor(ShaderValues.Tint, source.Has(ShaderValues.Tint) ? source.GetColor(ShaderValues.Tint) * newColor : newColor);
        return values;
    }
}
