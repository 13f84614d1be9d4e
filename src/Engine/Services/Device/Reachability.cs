namespace Pavik.Engine;

/// <summary>The kind of network through which the device reaches the internet.</summary>
public enum Reachability
{
    None = 0,
    Carrier = 1,
    LocalNetwork = 2,
}
