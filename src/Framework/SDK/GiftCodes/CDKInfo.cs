namespace VexaSDK;

/// <summary>The platform's answer about a valid gift code.</summary>
public sealed class CDKInfo
{
    public int id;
    public int rewardType;
    public int status;
    public string codeType = "";
    public string createTime = "";
    public string dateType = "";
    public string deviceId = "";
    public string endDate = "";

    /// <summary>The rewards, as "item_count|item_count".</summary>
    public string extraParam = "";

    public string name = "";
    public string startDate = "";
}
