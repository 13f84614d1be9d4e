namespace VexaSDK;

/// <summary>Which package of this version takes over the players of a package of an earlier version.</summary>
[TemplateRecord]
public sealed class MappingItemData
{
    public ChannelID from;
    public ChannelID to;
}
