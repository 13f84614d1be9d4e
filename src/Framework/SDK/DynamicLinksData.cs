namespace VexaSDK;

/// <summary>A link that opens the game, in the form that the platform expects.</summary>
public sealed class DynamicLinksData
{
    public string? title;
    public string? content;
    public string? urlparam;
}
