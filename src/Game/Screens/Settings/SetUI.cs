namespace Proj_pavik.UI.MainMenu;

/// <summary>The settings, and the player's name and picture.</summary>
[StandIn("home screen")]
public sealed class SetUI : BaseUI
{
    public void RefreshUserAvatar() { }

    public void RefreshAvatar() { }
}
