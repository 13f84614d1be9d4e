namespace Proj_pavik;

/// <summary>How long a high action stays with a ship.</summary>
public enum BuffDurationType : byte
{
    /// <summary>Acts once and is gone.</summary>
    NotBuff = 0,

    FixTime = 2,

    /// <summary>For a number of uses; more of the same adds up.</summary>
    NormalBuff = 4,

    /// <summary>For a number of uses; of two the longer one stays.</summary>
    NormalBuffNotOverlay = 8,
}
