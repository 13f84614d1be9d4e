namespace CommonGameModule.Login;

/// <summary>The systems that the account service tells apart.</summary>
public enum OSType
{
    Android = 0,
    IOS = 1,
    Editor = 2,
    Other = 3,
}
