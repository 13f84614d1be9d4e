namespace VexaSDK;

/// <summary>The older and the newer content servers in the makers' own country.</summary>
public enum CdnType
{
    Old,
    New,
}
