namespace VexaSDK;

/// <summary>What the platform says of the store or partner that brought the app here; empty for what it leaves out.</summary>
public sealed record ChannelInfo(string chnlAzb, string chnlAb, string chnlFlag, string chnlCountry);
