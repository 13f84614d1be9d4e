namespace Pavik.Engine;

public enum StencilUse : byte
{
    None,

    /// <summary>Draws where the masked bits equal the reference.</summary>
    WhereEqual,

    /// <summary>Draws where the masked bits differ from the reference.</summary>
    WhereDifferent,

    /// <summary>Writes the reference into the masked bits and draws no colour.</summary>
    Write,

    /// <summary>Writes the reference and draws the colour too.</summary>
    WriteVisibly,
}
