namespace Proj_pavik;

/// <summary>The player's login with the game's account service.</summary>
[StandIn("network")]
public sealed class LoginControl
{
    public static LoginControl I => PerGame<LoginControl>.Instance;

    /// <summary>The player's number with the account service; 0 without one.</summary>
    public long Uid => long.TryParse(GlobalData.LoginUserID, out var id) ? id : 0;

    public SwitchState SwitchSuccessState { get; set; }

    /// <summary>The callback comes when the login is through, however it went.</summary>
    public void Login(Action? onDone)
    {
        SwitchSuccessState = SwitchState.Fail;
        onDone?.Invoke();
    }
}
