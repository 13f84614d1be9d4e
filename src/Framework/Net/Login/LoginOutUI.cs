namespace CommonGameModule.Login;

/// <summary>The window in which players give up their account: it explains the consequences, asks for two confirmations, and shows the result.</summary>
public sealed class LoginOutUI : Component
{
    private const string NoticePanelName = "LogoutProtocolPanel";
    private const string FirstQuestionPanelName = "confirmPanel1";
    private const string LastQuestionPanelName = "confirmPanel2";
    private const string SuccessPanelName = "LogoutSuc";
    private const string FailurePanelName = "LogoutFail";

    private const float MinReadingSeconds = 15;
    private const float WideLineSpacing = 40;

    private readonly Dictionary<string, SceneObject?> panels = [];
    private SceneObject? countdownView;
    private SceneObject? deleteAccountButton;
    private SceneObject? loadingView;
    private Text? countdownText;
    private Toggle? readConfirmationToggle;
    private float readingSecondsLeft;
    private Action? onConfirmed;

    /// <summary>Opens the window with a notice. The player can only continue after some seconds, to have time for reading it.</summary>
    /// <param name="action">Called after the last confirmation. Has to give up the account, and then pass the result to <see cref="LoginOutComplete"/>.</param>
    public void Show(Action action)
    {
        onConfirmed = action;
        readingSecondsLeft = MinReadingSeconds;
        // A player who opens the window again has to tick the box again.
        readConfirmationToggle?.SetSilently(false);
        loadingView?.SetActive(false);
        ShowPanel(NoticePanelName);
        UpdateCountdown();
        UpdateDeleteAccountButton();
    }

    public void LoginOutComplete(bool success)
    {
        loadingView?.SetActive(false);
        ShowPanel(success ? SuccessPanelName : FailurePanelName);
    }

    protected override void OnCreated()
    {
        UIModule.StretchInParent(SceneObject.RectTransform, FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage)));
        foreach (var name in (string[])[NoticePanelName, FirstQuestionPanelName, LastQuestionPanelName, SuccessPanelName, FailurePanelName])
            panels.Add(name, Find(name));
        countdownView = Find("LogoutTimer");
        deleteAccountButton = Find("BtnLogout");
        countdownText = Find<Text>("LogoutTimerText");
        readConfirmationToggle = Find<Toggle>("ToggleChoise");
        CreateLoadingView();
        if (Find<Button>("Btnyszc") is { } policy)
            SDKExtension.BindFunctionBtn(SDKOpenFunction.ShowPolicy, policy);
        readConfirmationToggle?.AddChange((_, _) => UpdateDeleteAccountButton());
        BindButton("BtnLogout", () => ShowPanel(FirstQuestionPanelName));
        BindButton("BtnConfirmPanel1True", () => ShowPanel(LastQuestionPanelName));
        BindButton("BtnConfirmPanel2Logout", ConfirmAccountDeletion);
        BindButton("BtnQuitGame", SDKToolManager.Instance.AppQuit);
        foreach (var name in (string[])["BtnCancel", "BtnConfirmPanel1Cancel", "BtnConfirmPanel2Cancel", "BtnLogoutFailClose"])
            BindButton(name, () => SceneObject.SetActive(false));
    }

    // In landscape, Chinese and Korean notices have short lines of large characters, which get more space between them.
    protected override void OnStarted()
    {
        if (!AppSetting.IsPortrait && LangModule.LangTypeStatic is ELangType.ZH_CN or ELangType.ZH_TW or ELangType.KO)
            Find<VerticalLayoutGroup>("TipsgGroup")?.Spacing = WideLineSpacing;
    }

    // The countdown uses real time, because the game may be paused while this window is open.
    protected override void OnFrame()
    {
        if (readingSecondsLeft <= 0)
            return;
        readingSecondsLeft = Math.Max(0, readingSecondsLeft - Time.UnscaledDelta);
        UpdateCountdown();
        if (readingSecondsLeft == 0)
            UpdateDeleteAccountButton();
    }

    private void ConfirmAccountDeletion()
    {
        // The loading view is shown first, because the callback may bring the result immediately, and the result hides the view again.
        loadingView?.SetActive(true);
        onConfirmed?.Invoke();
    }

    private void ShowPanel(string shown)
    {
        foreach (var (name, panel) in panels)
            panel?.SetActive(name == shown);
    }

    private void UpdateCountdown()
    {
        var label = FerroxLang.Get("Logout.uninstall");
        countdownText?.Content = readingSecondsLeft > 0 ? $"{label}({(int)readingSecondsLeft})" : label;
    }

    private void UpdateDeleteAccountButton()
    {
        var mayLeave = readingSecondsLeft == 0 && readConfirmationToggle is { IsOn: true };
        countdownView?.SetActive(!mayLeave);
        deleteAccountButton?.SetActive(mayLeave);
    }

    private void CreateLoadingView()
    {
        if (Find("LoginUIRoot") is not { } place)
            return;
        place.SetActive(true);
        loadingView = PackedAssets.Load<SceneObject>("UI/LoadingUI")?.Clone(place.Transform);
        if (loadingView is null)
            return;
        UIModule.StretchInParent(loadingView.RectTransform, place.Transform);
        loadingView.SetActive(false);
    }

    private void BindButton(string button, Action action) => Find<Button>(button)?.AddClick(action);

    private T? Find<T>(string name) where T : Component => Find(name)?.GetComponent<T>();

    private SceneObject? Find(string name)
    {
        var found = GetComponent<UIOutlet>()?.Find(name);
        if (found is null)
            CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return found;
    }
}
