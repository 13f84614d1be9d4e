namespace VexaSDK;

/// <summary>The group of servers that a build belongs to.</summary>
public enum DomainGroup
{
    None,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
}
