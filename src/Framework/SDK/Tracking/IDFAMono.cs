namespace VexaSDK;

/// <summary>The panel on which the player permits tracking across apps and takes the reward for it.</summary>
public sealed class IDFAMono : Component
{
    private const float SecondsBetweenChecks = 1;

    [TemplateField] private Button btnOpenIDFA = null!;
    [TemplateField] private Button btnReceiveAward = null!;
    [TemplateField] private SceneObject objReceiveTips = null!;

    private IDFAEnterState startState;
    private IDFAEnterState state;
    private float nextCheckTime;

    /// <summary>Called when the player takes the reward. This callback has to give the reward to the player.</summary>
    public Action? ReceiveAwardCallBack { get; set; }

    protected override void OnStarted()
    {
        state = startState = IDFAHelper.SyncEnterState();
        nextCheckTime = Time.ScaledSeconds;
        btnOpenIDFA.AddClick(IDFAHelper.ClickOpenIDFA);
        btnReceiveAward.AddClick(ReceiveAward);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (state == IDFAEnterState.ReceiveAward || Time.ScaledSeconds <= nextCheckTime)
            return;
        nextCheckTime += SecondsBetweenChecks;
        state = IDFAHelper.SyncEnterState();
        // The player has just given the permission, so the reward comes without another click.
        if (startState == IDFAEnterState.NoOpenIDFA && state == IDFAEnterState.NoReceiveAward)
            ReceiveAward();
    }

    private void ReceiveAward()
    {
        IDFAHelper.ReceiveAward();
        state = IDFAEnterState.ReceiveAward;
        Refresh();
        ReceiveAwardCallBack?.Invoke();
    }

    private void Refresh()
    {
        btnOpenIDFA.SceneObject.SetActive(state == IDFAEnterState.NoOpenIDFA);
        btnReceiveAward.SceneObject.SetActive(state == IDFAEnterState.NoReceiveAward);
        objReceiveTips.SetActive(state == IDFAEnterState.ReceiveAward);
    }
}
