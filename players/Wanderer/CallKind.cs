namespace Pavik.Players;

/// <summary>Why a player taps something; the first goes before all others.</summary>
public enum CallKind
{
    /// <summary>A guide points there, and lets nothing else through.</summary>
    Guide,

    /// <summary>Takes what is already the player's.</summary>
    Take,

    /// <summary>A badge says that something waits behind it.</summary>
    Badge,

    /// <summary>A film brings something.</summary>
    Film,

    /// <summary>An arrow says that something could grow.</summary>
    Growth,

    /// <summary>The next step of the screen.</summary>
    Step,

    /// <summary>Nothing but that it was never tapped.</summary>
    Curiosity,
}
