namespace Proj_pavik;

/// <summary>Lines up the windows that come to meet the player at home.</summary>
[StandIn("home screen")]
public sealed class PopUpManager : Singleton<PopUpManager>
{
    /// <param name="first">Comes before all that wait already.</param>
    public void RegistPopUpPages(PopUpEnum rank, Action? onShow, Action? onHide, bool first) { }

    /// <summary>That window is done: the next one may come.</summary>
    public void CheckPageHide(PopUpEnum rank) { }
}
