namespace VexaSDK;

/// <summary>The packages of this version, and where the players of the version before go.</summary>
public sealed class ABMappingData : DataAsset
{
    public List<MappingItemData> mappingItemDatas = [];
    public List<ChannelID> currentABelements = [];
}
