namespace Pavik.Engine;

public enum FitMode
{
    /// <summary>Leaves the size as it is.</summary>
    None,
    Min,
    Preferred,
}
