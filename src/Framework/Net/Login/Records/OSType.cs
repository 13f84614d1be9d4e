namespace CommonGameModule.Login;

/// <summary>The operating systems that the account service knows.</summary>
public enum OSType
{
    Android = 0,
    IOS = 1,
    Editor = 2,
    Other = 3,
}
