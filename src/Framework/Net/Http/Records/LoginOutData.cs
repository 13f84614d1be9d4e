namespace Ferrox.Net;

/// <summary>Ends an account.</summary>
public sealed class LoginOutData : IRequesData
{
    public int mode;
    public string? userId;
}
