namespace Proj_pavik;

/// <summary>What a button says about itself before anybody reads it.</summary>
public enum ButtonLook
{
    /// <summary>Everything that can be pressed and is nothing of the following.</summary>
    Plain,

    /// <summary>The next step of a screen, which has one at most.</summary>
    Go,

    /// <summary>Takes what is already the player's.</summary>
    Take,

    /// <summary>Cannot be paid; a press tells where to get more.</summary>
    Short,

    /// <summary>Not open yet, and tells why.</summary>
    Locked,
}
