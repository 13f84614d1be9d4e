namespace VexaSDK;

/// <summary>The generations of the makers' content servers in their own country.</summary>
public enum CdnType
{
    Old,
    New,
}
