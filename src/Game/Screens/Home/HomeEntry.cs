namespace Proj_pavik;

/// <summary>A button at the side of the home screen that leads to another screen. It is shown once that screen is open to the player.</summary>
public class HomeEntry : Component
{
    public UIEnum Screen;

    protected virtual bool IsAvailable => HomeControl.CheckJumpUI(Screen, showMessage: false);

    /// <summary>Shows or hides the button. To be called whenever the player may have gained or lost access to the screen.</summary>
    public virtual void Refresh() => SceneObject.SetActive(IsAvailable);

    public virtual void Open() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, Screen);

    protected override void OnCreated() => GetComponent<Button>()?.AddClick(Open);
}
