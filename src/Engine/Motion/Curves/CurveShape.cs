namespace Pavik.Engine;

/// <summary>How a curve runs between keys that give no slope themselves.</summary>
public enum CurveShape
{
    Straight,

    /// <summary>Rounded at every key, never beyond the keys' own values.</summary>
    Smooth,

    /// <summary>Each value holds until the next key.</summary>
    Steps,
}
