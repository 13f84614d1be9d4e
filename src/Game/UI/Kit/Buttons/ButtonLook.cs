namespace Proj_pavik;

/// <summary>The looks of buttons. They show the player what a button is for before the words are read.</summary>
public enum ButtonLook
{
    /// <summary>Any button for which none of the other looks fits.</summary>
    Plain,

    /// <summary>The main button of a screen, which leads to the next step. A screen has at most one.</summary>
    Go,

    /// <summary>Gives the player something that is already earned.</summary>
    Take,

    /// <summary>The player can't pay the price; a click shows where to get more.</summary>
    Unaffordable,

    /// <summary>Not unlocked yet; the button tells why.</summary>
    Locked,
}
