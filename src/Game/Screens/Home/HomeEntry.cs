namespace Proj_pavik;

/// <summary>A button at the sides of home that leads to a screen. It is there as soon as the player may go there.</summary>
public sealed class HomeEntry : Component
{
    public UIEnum Screen;

    /// <summary>To be called whenever that may have changed.</summary>
    public void Refresh() => SceneObject.SetActive(HomeControl.CheckJumpUI(Screen, showMessage: false));

    protected override void OnCreated() => GetComponent<Button>()?.AddClick(() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, Screen));
}
