/*
 * Checks when the player is asked for tracking or notification permission, and what the tracking
 * panel shows. A recording ISDK is installed as the platform SDK, and its properties supply the
 * settings and permission states that the code under test reads. Requests and event labels go into
 * one shared list, so the tests can also check their order. A permission has to be defined before
 * PermissionMgr can trigger a request for it.
 */
namespace Pavik.Game.Tests;

public sealed class PermissionTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly PermissionSdk sdk = new();

    public PermissionTests()
    {
        UserDataPrefs.OnInit();
        AppSetting.EPlatformType = EReleasePlatform.RPWebGL_DY;
        AppSetting.MineGameName = "Pavik";
        VexaSDKManager.Instance.OtherPlatformSdk = sdk;
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("3_120.5", 0, -1, 2, 500, "")]
    [InlineData("3_120.5", 0, -1, 3, 120, "")]
    [InlineData("3_120.5", 0, -1, 3, 121, "track")]
    [InlineData("3_120.5", 0, 0, 3, 121, "")]
    [InlineData("", 0, -1, 9, 999, "")]
    [InlineData("odd", 0, -1, 9, 999, "")]
    [InlineData("", 1, 0, 2, 60, "track")]
    public void TrackingPermissionIsRequestedAfterEnoughPlay(string parameter, int design, int state, int visits, float seconds, string expected)
    {
        sdk.OnlineConfigValue = parameter;
        sdk.DesignMode = design;
        sdk.TrackingState = state;
        PermissionMgr.DefineRequestPermission(PermissionType.IDFA);
        // Both limits must be met: "3_120.5" refuses 2 visits with 500 seconds and 3 visits with
        // 120, but accepts 3 with 121. State 0 suppresses the request, except in the last row,
        // where design mode 1 asks despite it and without a settings text.
        PermissionMgr.TriggerRequestPermission(visits, seconds);
        Assert.Equal(expected, string.Join(' ', sdk.RecordedRequests));
    }

    [Theory]
    [InlineData("", "", 0, 1, 0, "notify")]
    [InlineData("", "", 1, 1, 0, "")]
    [InlineData("5", "2_30", 0, 1, 30, "")]
    [InlineData("5", "2_30", 0, 2, 30, "notify")]
    [InlineData("2_abc", "", 0, 1, 0, "notify")]
    public void NotificationPermissionIsRequestedAutomaticallyOnce(string parameter, string before, int allowed, int visits, float seconds, string expected)
    {
        sdk.OnlineConfigValue = parameter;
        sdk.NotificationState = allowed;
        GlobalData.NoticeTouchtime = before;
        PermissionMgr.DefineRequestPermission(PermissionType.Push);
        // An earlier "2_30" holds the request back at 1 visit and lets it through at 2 visits with
        // 30 seconds.
        PermissionMgr.TriggerRequestPermission(visits, seconds);
        Assert.Equal(expected, string.Join(' ', sdk.RecordedRequests));
        PermissionMgr.ActivelyRequestPermission(PermissionType.Push);
        // Once the automatic request has been made, an active one opens the app settings instead;
        // if none was made, the active one asks directly.
        Assert.Equal(expected.Length > 0 ? "settings" : "notify", sdk.RecordedRequests[^1]);
    }

    [Fact]
    public void OnlyOnePermissionIsRequestedAtATime()
    {
        // Nothing is defined yet, so neither this call nor the next may produce a request.
        PermissionMgr.TriggerRequestPermission(9, 999);
        PermissionMgr.ActivelyRequestPermission(PermissionType.Push);
        (sdk.OnlineConfigValue, sdk.TrackingState) = ("1_0", -1);
        PermissionMgr.DefineRequestPermission(PermissionType.Push);
        PermissionMgr.DefineRequestPermission(PermissionType.IDFA);
        PermissionMgr.DefineRequestPermission(PermissionType.IDFA);
        // The limits "1_0" are just met. Of the three definitions before it, the trigger may serve
        // only the tracking one, and that once.
        PermissionMgr.TriggerRequestPermission(1, 0);
        Assert.Equal(["track"], sdk.RecordedRequests);
    }

    [Theory]
    [InlineData(2, 0, 0, "...", false)]
    [InlineData(1, 0, 0, ".r.", true)]
    [InlineData(-1, 0, 0, "o..", true)]
    [InlineData(0, 1, 0, "o..", true)]
    [InlineData(1, 0, 1, "..t", false)]
    public void TheTrackingPanelShowsThePlayersDecision(int tracking, int wasOpen, int isTaken, string shown, bool isOffered)
    {
        (sdk.TrackingState, sdk.OnlineConfigValue) = (tracking, "1");
        (GlobalData.IDFAIsOpen, GlobalData.IDFAReceiveAward) = (wasOpen, isTaken);
        // The state is set before the panel is created, because the panel chooses its visible part
        // from it.
        var panel = ShowPanel();
        Assert.Equal((shown, isOffered), (DescribeVisibleParts(panel), IDFAHelper.RefreshIDFAEnterState()));
        // A panel marked as opened before, with tracking still not allowed, also reports a closing
        // event whose label ends in the game name.
        Assert.Equal(wasOpen == 1, sdk.RecordedRequests.Contains("Close_Pavik"));
    }

    [Fact]
    public void AllowingTrackingGrantsTheRewardAutomatically()
    {
        sdk.TrackingState = -1;
        var panel = ShowPanel();
        var rewards = 0;
        panel.ReceiveAwardCallBack = () => rewards++;
        panel.GetComponentInChildren<Button>()!.Clicked.Invoke();
        Assert.Equal(["Click_Pavik", "track"], sdk.RecordedRequests);
        sdk.TrackingState = 1;
        // The panel learns of the changed state while frames run; the reward comes without a click
        // on the receive button.
        game.RunFrames(70);
        Assert.Equal((1, "..t"), (rewards, DescribeVisibleParts(panel)));
    }

    /// <summary>
    /// Turns the first three children into letters by position: o for Open, r for Receive, t for
    /// Taken, and a dot for a hidden one. ".r." thus means that just Receive is visible, and the
    /// children in ShowPanel must keep their order.
    /// </summary>
    private static string DescribeVisibleParts(IDFAMono panel)
        => string.Concat("ort".Select((letter, place) => panel.Transform.GetChild(place).SceneObject.ActiveInHierarchy ? letter : '.'));

    private IDFAMono ShowPanel()
    {
        var panel = TestBundle.CreateObject("""
            <Object Name="sample">
              <IDFAMono BtnOpenIDFA="Open" BtnReceiveAward="Receive" ObjReceiveTips="Taken"/>
              <Object Name="Open" Rect="center"> <Button/> </Object>
              <Object Name="Receive" Rect="center"> <Button/> </Object>
              <Object Name="Taken"/>
            </Object>
            """);
        game.RunFrames(2);
        return panel.GetComponent<IDFAMono>()!;
    }

    private sealed class PermissionSdk : ISDK
    {
        public string OnlineConfigValue { get; set; } = "";

        public int DesignMode { get; set; }

        public int TrackingState { get; set; }

        public int NotificationState { get; set; }

        public List<string> RecordedRequests { get; } = [];

        public override string GetOnlineConfigParams(string param) => OnlineConfigValue;

        public override int GetDesignModeStatic() => DesignMode;

        public override int GetATTrackStateStatic() => TrackingState;

        public override int IsAllowedUserNotificationStatic() => NotificationState;

        public override void ShowAllowedUserATTrackStatic() => RecordedRequests.Add("track");

        public override void ShowAllowedUserNotificationStatic() => RecordedRequests.Add("notify");

        public override void JumpToAppSetting() => RecordedRequests.Add("settings");

        /// <summary>
        /// Stores the label without the event id, in the same list as the requests, which is how
        /// "Click_Pavik" can be seen to precede "track".
        /// </summary>
        public override void OnEventOnlyOnce(string event_id, string label) => RecordedRequests.Add(label);
    }
}
