namespace VexaSDK;

/// <summary>The groups of servers, of which each build belongs to one.</summary>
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
