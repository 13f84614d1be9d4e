namespace Pavik.Engine;

public enum StencilMode : byte
{
    None,

    /// <summary>Draws where the masked bits equal the reference.</summary>
    DrawWhereEqual,

    /// <summary>Draws where the masked bits differ from the reference.</summary>
    DrawWhereDifferent,

    /// <summary>Writes the reference into the masked bits and draws no colour.</summary>
    Write,

    /// <summary>Writes the reference and draws the colour too.</summary>
    WriteAndDraw,
}
