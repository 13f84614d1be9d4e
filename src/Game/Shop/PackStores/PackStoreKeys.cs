namespace Proj_pavik;

/// <summary>Under which names one of the stores keeps what it knows of the player.</summary>
public sealed record PackStoreKeys
{
    /// <summary>The day's value that is 1 once the gift was taken.</summary>
    public required string GiftTaken { get; init; }

    /// <summary>The day's value that, with a pack's id behind it, is 1 once the pack was.</summary>
    public required string PackTaken { get; init; }

    /// <summary>1 from the start of a week card until it is known to have ended.</summary>
    public required string HasCard { get; init; }

    /// <summary>How many days of the card were delivered.</summary>
    public required string DaysDelivered { get; init; }

    /// <summary>The countdown that runs as long as the card, and the event of its end.</summary>
    public required string CardEnd { get; init; }

    public required RedDotType RedDot { get; init; }

    /// <summary>Must be open to the player before the badge calls him.</summary>
    public required UIEnum Screen { get; init; }
}
