namespace Pavik.Players;

/// <summary>The reasons why the player taps something, from the most urgent to the least urgent.</summary>
public enum TapReason
{
    /// <summary>A guide points at the thing, and blocks taps on everything else.</summary>
    Guide,

    /// <summary>The player has already earned a reward and can take it.</summary>
    ClaimReward,

    /// <summary>A badge shows that something waits for the player behind the button.</summary>
    Badge,

    /// <summary>The button gives the player something for watching a video.</summary>
    Video,

    /// <summary>An arrow shows that the player can upgrade something.</summary>
    Upgrade,

    /// <summary>The button leads to the next screen, or into a battle.</summary>
    NextScreen,

    /// <summary>Nothing marks the thing, but the player has never tapped it before.</summary>
    Curiosity,
}
