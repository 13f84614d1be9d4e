namespace Pavik.Engine;

public enum MaskInteraction : byte
{
    /// <summary>Masks have no effect.</summary>
    None,

    Inside,
    Outside,
}
