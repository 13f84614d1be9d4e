namespace CommonGameModule.User;

/// <summary>The login of a session with a lobby, which says the same as any other.</summary>
public sealed class RequestLogin : Ferrox.Net.RequestLogin;
