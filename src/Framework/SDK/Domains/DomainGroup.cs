namespace VexaSDK;

/// <summary>The groups of servers. Each build belongs to one of them.</summary>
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
