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
            CDKActivityInfo.Invoke(code, rows.ConvertAll(static row => new CDKActivity(row.Number("id"), row.Text("name"))));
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
        return (answer.Number("code"), answer.Text("msg"));
    }

    private static CDKInfo ParseGiftCode(string message)
    {
        var data = Util.DataParse(message);
        return new CDKInfo
        {
            id = data.Number(nameof(CDKInfo.id)),
            rewardType = data.Number(nameof(CDKInfo.rewardType)),
            status = data.Number(nameof(CDKInfo.status)),
            codeType = data.Text(nameof(CDKInfo.codeType)),
            createTime = data.Text(nameof(CDKInfo.createTime)),
            dateType = data.Text(nameof(CDKInfo.dateType)),
            deviceId = data.Text(nameof(CDKInfo.deviceId)),
            endDate = data.Text(nameof(CDKInfo.endDate)),
            extraParam = data.Text(nameof(CDKInfo.extraParam)),
            name = data.Text(nameof(CDKInfo.name)),
            startDate = data.Text(nameof(CDKInfo.startDate)),
        };
    }
}
