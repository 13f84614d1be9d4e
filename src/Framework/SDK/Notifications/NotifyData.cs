namespace VexaSDK;

/// <summary>A reminder in the form that the native side expects.</summary>
public sealed class NotifyData
{
    public string? notifyId;
    public string? content;
    public string? startTimeStr;
    public int repeatType;
    public string? endTimeStr;
    public string? title;
    public string? imgUrl;
    public string? mParams;
}
