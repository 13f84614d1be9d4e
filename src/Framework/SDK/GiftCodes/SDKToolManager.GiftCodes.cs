namespace VexaSDK;

/// <content>
/// The platform's answers about gift codes. Each event carries the result code (1 for success) and the content of the answer.
/// The native side calls the methods that begin with a small letter.
/// </content>
public sealed partial class SDKToolManager
{
    private const int Success = 1;

    /// <summary>Raised with all promotions for which there are gift codes, after a call of <see cref="RedeemGetAllInfoStatic"/>.</summary>
    public EngineEvent<int, List<CDKActivity>?> CDKActivityInfo { get; set; } = new();

    /// <summary>Raised with a new gift code, after a call of <see cref="RedeemGetCodeStatic"/>.</summary>
    public EngineEvent<int, string> GenerateCdk { get; set; } = new();

    /// <summary>Raised with the facts about a gift code, or with null if the code is not valid, after a call of <see cref="RedeemVerifyCodeStatic"/>.</summary>
    public EngineEvent<int, CDKInfo?> VerifyCdk { get; set; } = new();

    /// <summary>Raised with whether a gift code is now marked as used, after a call of <see cref="RedeemOffCodeStatic"/>.</summary>
    public EngineEvent<int, string> OffCodeCdk { get; set; } = new();

    public void redeemGetAllInfoCallback(string data)
    {
        var (code, message) = ParseAnswer("CDK活动相关信息回调：", data);
        if (code != Success)
            CDKActivityInfo.Invoke(code, null);
        else if (Util.DataParses(message) is { } rows)
            CDKActivityInfo.Invoke(code, rows.ConvertAll(static row => new CDKActivity(row.GetNumber("id"), row.GetText("name"))));
        else
            CLog.ReleaseLog("解析CDK活动信息错误=====", new RedactedText(data));
    }

    public void redeemGetCodeCallback(string data)
    {
        var (code, message) = ParseAnswer("生成CDK回调：", data);
        GenerateCdk.Invoke(code, message);
    }

    public void redeemVerifyCodeCallback(string data)
    {
        var (code, message) = ParseAnswer("校验CDK回调：", data);
        VerifyCdk.Invoke(code, code == Success ? ParseGiftCode(message) : null);
    }

    public void redeemOffCodeCallback(string data)
    {
        var (code, message) = ParseAnswer("核销CDK回调：", data);
        OffCodeCdk.Invoke(code, message);
    }

    // The log must not show the answer, because the answer may hold a code that still works.
    private static (int Code, string Message) ParseAnswer(string line, string data)
    {
        CLog.SDKLog(line, new RedactedText(data));
        var answer = Util.DataParse(data);
        return (answer.GetNumber("code"), answer.GetText("msg"));
    }

    private static CDKInfo ParseGiftCode(string message)
    {
        var data = Util.DataParse(message);
        return new CDKInfo
        {
            id = data.GetNumber(nameof(CDKInfo.id)),
            rewardType = data.GetNumber(nameof(CDKInfo.rewardType)),
            status = data.GetNumber(nameof(CDKInfo.status)),
            codeType = data.GetText(nameof(CDKInfo.codeType)),
            createTime = data.GetText(nameof(CDKInfo.createTime)),
            dateType = data.GetText(nameof(CDKInfo.dateType)),
            deviceId = data.GetText(nameof(CDKInfo.deviceId)),
            endDate = data.GetText(nameof(CDKInfo.endDate)),
            extraParam = data.GetText(nameof(CDKInfo.extraParam)),
            name = data.GetText(nameof(CDKInfo.name)),
            startDate = data.GetText(nameof(CDKInfo.startDate)),
        };
    }
}
