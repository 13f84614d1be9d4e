namespace CommonGameModule.Login;

/// <summary>The window in which the player gives up his account: he reads what that means, confirms it twice, and learns how it went.</summary>
public sealed class LoginOutUI : Component
{
    private const string Notice = "LogoutProtocolPanel";
    private const string FirstQuestion = "confirmPanel1";
    private const string LastQuestion = "confirmPanel2";
    private const string Success = "LogoutSuc";
    private const string Failure = "LogoutFail";

    private const float ReadingSeconds = 15;
    private const float WideSpacing = 40;

    private readonly Dictionary<string, SceneObject?> panels = [];
    private SceneObject? countdown;
    private SceneObject? leaveButton;
    private SceneObject? loadingView;
    private Text? countdownText;
    private Toggle? hasRead;
    private float secondsLeft;
    private Action? confirmed;

    /// <summary>Begins with the notice, which the player has some time to read.</summary>
    /// <param name="action">Gives up the account; the answer is to come to <see cref="LoginOutComplete"/>.</param>
    public void Show(Action action)
    {
        confirmed = action;
        secondsLeft = ReadingSeconds;
        // Whoever comes back decides anew.
        hasRead?.SetSilently(false);
        loadingView?.SetActive(false);
        ShowPanel(Notice);
        ShowCountdown();
        ShowWayOn();
    }

    public void LoginOutComplete(bool success)
    {
        loadingView?.SetActive(false);
        ShowPanel(success ? Success : Failure);
    }

    protected override void OnCreated()
    {
        UIModule.Fill(SceneObject.RectTransform, FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage)));
        foreach (var name in (string[])[Notice, FirstQuestion, LastQuestion, Success, Failure])
            panels.Add(name, Find(name));
        countdown = Find("LogoutTimer");
        leaveButton = Find("BtnLogout");
        countdownText = Find<Text>("LogoutTimerText");
        hasRead = Find<Toggle>("ToggleChoise");
        MakeLoadingView();
        if (Find<Button>("Btnyszc") is { } policy)
            SDKExtension.BindFunctionBtn(SDKOpenFunction.ShowPolicy, policy);
        hasRead?.AddChange((_, _) => ShowWayOn());
        Bind("BtnLogout", () => ShowPanel(FirstQuestion));
        Bind("BtnConfirmPanel1True", () => ShowPanel(LastQuestion));
        Bind("BtnConfirmPanel2Logout", Confirm);
        Bind("BtnQuitGame", SDKToolManager.Instance.AppQuit);
        foreach (var name in (string[])["BtnCancel", "BtnConfirmPanel1Cancel", "BtnConfirmPanel2Cancel", "BtnLogoutFailClose"])
            Bind(name, () => SceneObject.SetActive(false));
    }

    // Short lines of large characters want more air between them.
    protected override void OnStarted()
    {
        if (!AppSetting.IsPortrait && LangModule.LangTypeStatic is ELangType.ZH_CN or ELangType.ZH_TW or ELangType.KO)
            Find<VerticalLayoutGroup>("TipsgGroup")?.Spacing = WideSpacing;
    }

    // In real time: a paused battle may lie below.
    protected override void OnFrame()
    {
        if (secondsLeft <= 0)
            return;
        secondsLeft = Math.Max(0, secondsLeft - Time.UnscaledDelta);
        ShowCountdown();
        if (secondsLeft == 0)
            ShowWayOn();
    }

    private void Confirm()
    {
        // First, because the answer may come at once.
        loadingView?.SetActive(true);
        confirmed?.Invoke();
    }

    private void ShowPanel(string shown)
    {
        foreach (var (name, panel) in panels)
            panel?.SetActive(name == shown);
    }

    private void ShowCountdown()
    {
        var label = FerroxLang.Get("Logout.uninstall");
        countdownText?.Content = secondsLeft > 0 ? $"{label}({(int)secondsLeft})" : label;
    }

    private void ShowWayOn()
    {
        var mayLeave = secondsLeft == 0 && hasRead is { IsOn: true };
        countdown?.SetActive(!mayLeave);
        leaveButton?.SetActive(mayLeave);
    }

    private void MakeLoadingView()
    {
        if (Find("LoginUIRoot") is not { } place)
            return;
        place.SetActive(true);
        loadingView = PackedAssets.Load<SceneObject>("UI/LoadingUI")?.Clone(place.Transform);
        if (loadingView is null)
            return;
        UIModule.Fill(loadingView.RectTransform, place.Transform);
        loadingView.SetActive(false);
    }

    private void Bind(string button, Action action) => Find<Button>(button)?.AddClick(action);

    private T? Find<T>(string name) where T : Component => Find(name)?.GetComponent<T>();

    private SceneObject? Find(string name)
    {
        var found = GetComponent<UIOutlet>()?.Find(name);
        if (found is null)
            CLog.Error("未找到GameObject对象,请在UIOutlet中设置:" + name);
        return found;
    }
}
