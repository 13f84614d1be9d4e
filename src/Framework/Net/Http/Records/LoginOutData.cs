namespace Ferrox.Net;

/// <summary>The request to give up the player's account.</summary>
public sealed class LoginOutData : IRequesData
{
    public int mode;
    public string? userId;
}
