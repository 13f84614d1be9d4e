namespace Proj_pavik.UI.MainMenu;

/// <summary>The window in which the player enters a gift code and gets its rewards.</summary>
public sealed class CdkeyUI : UIOrderBase
{
    private const int ValidResult = 1;
    private const string UsedCodeTextKey = "cdkeyError_3";
    private const char Separator = '|';

    // The code that the platform is checking now, or null if it is checking none.
    private string? pendingCode;

    public CdkeyUI()
    {
        // With this weight, the window stays open while the rewards of a code are shown, so that the player can enter the next code afterwards.
        Weight = 110;
        UINode = EUINode.UITip;
    }

    private static SDKToolManager SDKToolManager => SDKToolManager.Instance;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    // The window hides while rewards are shown, because their layer is below its own.
    public override void OnSleep(int weight) => gameObject.SetActive(false);

    public override void OnWakeup() => gameObject.SetActive(true);

    /// <summary>Handles the platform's answer about the code.</summary>
    public void VerifyCdkCallBack(int result, CDKInfo? info)
    {
        // The platform may answer more than once; only the first answer counts.
        if (pendingCode is not { } code)
            return;
        pendingCode = null;
        if (result != ValidResult || info is null)
            ShowRedeemError(result);
        else if (PlayDataControl.GetData(StrConst.GiftCodeUsedPrefix + info.id) != 0)
            ReportUsedCodeAgain(info, code);
        else if (RewardTextParser.ParseRewards(info.extraParam, Separator, $"Gift code {info.id}") is { Count: > 0 } rewards)
            GiveRewards(rewards, info, code);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("btn_claim").AddClick(RedeemCode);
        Get<InputField>("Input_code").Submitted.Add(_ => RedeemCode());
        var answers = new EngineEvent<int, CDKInfo?>();
        SDKToolManager.VerifyCdk = answers;
        answers.Add(VerifyCdkCallBack);
        CallOnDestroy(() => answers.Remove(VerifyCdkCallBack));
        if (SetDataManager.Instance.GetData(StrConst.Cdkey_IsEnter) != 0)
            return;
        SetDataManager.Instance.SetData(StrConst.Cdkey_IsEnter, 1);
        RedDotCtr.I.NotifyAll(RedDotType.Cdkey_NoEnter);
    }

    private static void ShowRedeemError(int result)
    {
        var key = $"cdkeyError_{result}";
        var reason = LangText.GetText(key);
        // GetText returns the key itself if there is no text for it.
        EasyFunction.ShowMessage(reason != key ? reason : LangText.GetText("CDkeyTip5"));
    }

    // The player has already got the rewards of this code, but the platform doesn't know yet that the code is used.
    private static void ReportUsedCodeAgain(CDKInfo info, string code)
    {
        EasyFunction.ShowMessage(LangText.GetText(UsedCodeTextKey));
        SDKToolManager.RedeemOffCodeStatic($"{info.id}", code);
    }

    private static void GiveRewards(List<UserItemData> rewards, CDKInfo info, string code)
    {
        // The same save contains the mark and the rewards. So the player gets the rewards exactly once, whenever the program may end.
        PlayDataControl.SetData(StrConst.GiftCodeUsedPrefix + info.id, 1);
        TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
        CloudSaveManager.Instance.SaveToCloud();
        SDKToolManager.RedeemOffCodeStatic($"{info.id}", code);
        // If a text is given, the rewards aren't shown on the small strip, which this window would cover.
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
        else if (pendingCode is null)
        {
            pendingCode = code;
            SDKToolManager.RedeemVerifyCodeStatic(code);
        }
    }
}
