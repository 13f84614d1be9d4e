namespace CommonGameModule.Login;

/// <summary>The window in which the player gives up his account.</summary>
[StandIn("logout")]
public sealed class LoginOutUI : Component
{
    public void Show(Action action) { }

    public void LoginOutComplete(bool success) { }
}
