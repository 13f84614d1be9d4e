namespace Pavik.Engine;

/// <summary>Over what the device reaches the internet.</summary>
public enum Reachability
{
    None = 0,
    Carrier = 1,
    LocalNetwork = 2,
}
