namespace CommonGameModule.User;

/// <summary>The login request of a session with a lobby, which has the same fields as any other login.</summary>
public sealed class RequestLogin : Ferrox.Net.RequestLogin;
