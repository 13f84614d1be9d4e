namespace CommonGameModule.User;

/// <summary>The kind of system that a session is told of.</summary>
public enum OSType
{
    Android = 0,
    IOS = 1,
    Editor = 2,
    Other = 3,
}
