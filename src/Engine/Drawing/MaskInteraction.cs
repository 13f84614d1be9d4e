namespace Pavik.Engine;

public enum MaskInteraction : byte
{
    /// <summary>Shows whatever masks there are.</summary>
    None,

    Inside,
    Outside,
}
