namespace VexaSDK;

/// <summary>A link that leads back into the game, as the platform wants to know it.</summary>
public sealed class DynamicLinksData
{
    public string? title;
    public string? content;
    public string? urlparam;
}
