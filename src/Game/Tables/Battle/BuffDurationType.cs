namespace Proj_pavik;

/// <summary>How long a <see cref="HighAction"/> has an effect on a ship.</summary>
public enum BuffDurationType : byte
{
    /// <summary>Has an effect once, and ends at once.</summary>
    NotBuff = 0,

    FixTime = 2,

    /// <summary>Ends after a number of uses. If the ship gets the same action again, the uses of both are added up.</summary>
    NormalBuff = 4,

    /// <summary>Ends after a number of uses. If the ship gets the same action again, the higher number of uses counts.</summary>
    NormalBuffNotOverlay = 8,
}
