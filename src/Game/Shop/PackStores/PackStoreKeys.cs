namespace Proj_pavik;

/// <summary>The names under which a store saves its values, and the red dot and screen that belong to it.</summary>
public sealed record PackStoreKeys
{
    /// <summary>The name of the daily value that is 1 if the player has taken the gift.</summary>
    public required string GiftTakenKey { get; init; }

    /// <summary>The beginning of the names of the daily values that are 1 if the player has taken a pack. The id of the pack follows.</summary>
    public required string PackTakenKeyPrefix { get; init; }

    /// <summary>The name of the value that is 1 from the start of a week card until the game has found out that the card is over.</summary>
    public required string CardOwnedKey { get; init; }

    /// <summary>The name of the value that counts for how many days of the week card the packs were delivered.</summary>
    public required string DaysDeliveredKey { get; init; }

    /// <summary>The name of the countdown to the end of the week card, and of the event that is sent then.</summary>
    public required string CardEndKey { get; init; }

    public required RedDotType RedDot { get; init; }

    /// <summary>The screen that the player must have unlocked before the red dot is shown.</summary>
    public required UIEnum Screen { get; init; }
}
