namespace Ferrox.Net;

/// <summary>The request to store a text about the user with the account.</summary>
public sealed class UploadUserExtData : IRequesData
{
    public string? userExt;
}
