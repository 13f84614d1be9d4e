namespace Proj_pavik.UI.MainMenu;

/// <summary>Takes a gift code and gives what it is worth.</summary>
public sealed class CdkeyUI : UIOrderBase
{
    private const int Valid = 1;
    private const string Used = "cdkeyError_3";
    private const char Separator = '|';

    // None while no answer is awaited.
    private string? askedCode;

    public CdkeyUI()
    {
        // Light enough to outlast the rewards of a code, so that the next one can be typed.
        Weight = 110;
        UINode = EUINode.UITip;
    }

    private static SDKToolManager Platform => SDKToolManager.Instance;

    private static PlayDataControl Progress => PlayDataControl.I;

    // Rewards are shown on a lower layer.
    public override void OnSleep(int weight) => gameObject.SetActive(false);

    public override void OnWakeup() => gameObject.SetActive(true);

    /// <summary>Hears what the platform says of the code.</summary>
    public void VerifyCdkCallBack(int result, CDKInfo? info)
    {
        // Each question has one answer, however often that comes.
        if (askedCode is not { } code)
            return;
        askedCode = null;
        if (result != Valid || info is null)
            ShowRefusal(result);
        else if (Progress.GetData(StrConst.Cdkey_Taken + info.id) != 0)
            WriteOffAgain(info, code);
        else if (RewardText.Read(info.extraParam, Separator, $"Gift code {info.id}") is { Count: > 0 } rewards)
            Give(rewards, info, code);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("btn_claim").AddClick(RedeemCode);
        Get<InputField>("Input_code").Submitted.Add(_ => RedeemCode());
        var answers = Platform.VerifyCdk = new EngineEvent<int, CDKInfo?>();
        answers.Add(VerifyCdkCallBack);
        AtEnd(() => answers.Remove(VerifyCdkCallBack));
        if (SetDataManager.Instance.GetData(StrConst.Cdkey_IsEnter) != 0)
            return;
        SetDataManager.Instance.SetData(StrConst.Cdkey_IsEnter, 1);
        RedDotCtr.I.NotifyAll(RedDotType.Cdkey_NoEnter);
    }

    private static void ShowRefusal(int result)
    {
        var key = $"cdkeyError_{result}";
        // One without words comes back itself.
        EasyFunction.ShowMessage(LangText.GetText(key) is var reason && reason != key ? reason : LangText.GetText("CDkeyTip5"));
    }

    // The platform has not heard that it was used.
    private static void WriteOffAgain(CDKInfo info, string code)
    {
        EasyFunction.ShowMessage(LangText.GetText(Used));
        Platform.RedeemOffCodeStatic($"{info.id}", code);
    }

    private static void Give(List<UserItemData> rewards, CDKInfo info, string code)
    {
        // One save holds both, so that the code pays once whatever ends the program.
        Progress.SetData(StrConst.Cdkey_Taken + info.id, 1);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        CloudSaveManager.Instance.SaveToCloud();
        Platform.RedeemOffCodeStatic($"{info.id}", code);
        // With a line of its own it is no strip, which would pass behind this window.
        TempDataManager.Instance.ShowRewardsUI(new ItemWayInfo(ItemWay.产出_Cdkey兑换, ""), tips: LangText.GetText("Cdkey_Found"));
        EasyFunction.TryCloseView<SetUI>();
    }

    private void RedeemCode()
    {
        var code = Get<InputField>("Input_code").Content.Trim();
        if (code.Length == 0)
        {
            EasyFunction.ShowMessage(LangText.GetText("CDkeyTip4"));
        }
        else if (!ServerControl.HasNet())
        {
            EasyFunction.ShowMessage(LangText.GetText("jianchawangluo"));
        }
        else if (askedCode is null)
        {
            askedCode = code;
            Platform.RedeemVerifyCodeStatic(code);
        }
    }
}
