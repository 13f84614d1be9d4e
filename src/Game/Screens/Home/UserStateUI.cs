namespace Proj_pavik.UI.MainMenu;

/// <summary>The status panel at the top of the home screen.</summary>
[StandIn("home screen")]
public sealed class UserStateUI : UIOrderBase
{
    public UserStateUI() => Weight = -1;

    /// <summary>Which counters are shown: 0 all, 2 without energy and gold, 3 fuel and honour.</summary>
    public void SetUIShows(int mode) { }

    public void SetActive(bool active) { }

    public void RefreshAvatar() { }

    /// <summary>Shows or hides the lists of buttons at the sides.</summary>
    public void SwitchBtnList(bool show) { }
}
