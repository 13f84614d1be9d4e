namespace VexaSDK;

/// <summary>The teams that have a folder on the content server.</summary>
public enum TeamType
{
    Team2,
    Team3,
    Team4,
    Team5,
    Team6,
}
