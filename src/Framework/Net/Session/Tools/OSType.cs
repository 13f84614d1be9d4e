namespace CommonGameModule.User;

/// <summary>The operating systems that a session can report to the server.</summary>
public enum OSType
{
    Android = 0,
    IOS = 1,
    Editor = 2,
    Other = 3,
}
