namespace VexaSDK;

/// <summary>The platform's facts about the store or partner from which the app was installed; unknown facts are empty.</summary>
public sealed record ChannelInfo(string chnlAzb, string chnlAb, string chnlFlag, string chnlCountry);
