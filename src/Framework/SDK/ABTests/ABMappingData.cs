namespace VexaSDK;

/// <summary>The packages in which this version of the game is published, and which of them takes over the players of each earlier package.</summary>
public sealed class ABMappingData : DataAsset
{
    public List<MappingItemData> mappingItemDatas = [];
    public List<ChannelID> currentABelements = [];
}
