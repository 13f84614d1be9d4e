namespace Proj_pavik.UI.MainMenu;

/// <summary>Whether the player has decided what to do about an event.</summary>
public enum OptionState
{
    Disable = 0,
    NotClick = 1,
    Clicked = 2,
}
