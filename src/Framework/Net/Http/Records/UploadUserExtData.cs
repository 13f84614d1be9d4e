namespace Ferrox.Net;

/// <summary>Keeps a text about the user with the account.</summary>
public sealed class UploadUserExtData : IRequesData
{
    public string? userExt;
}
