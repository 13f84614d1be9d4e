namespace VexaSDK;

/// <summary>The use of a server domain: for releases, for tests, or for both.</summary>
public enum DType
{
    RD = 1,
    TD = 2,
    RTD = 3,
}
