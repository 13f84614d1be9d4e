namespace Proj_pavik;

/// <summary>A button at the sides of home that leads to a screen. It is there as soon as the player may go there.</summary>
public class HomeEntry : Component
{
    public UIEnum Screen;

    protected virtual bool IsOpen => HomeControl.CheckJumpUI(Screen, showMessage: false);

    /// <summary>To be called whenever that may have changed.</summary>
    public virtual void Refresh() => SceneObject.SetActive(IsOpen);

    public virtual void Open() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, Screen);

    protected override void OnCreated() => GetComponent<Button>()?.AddClick(Open);
}
