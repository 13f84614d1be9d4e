/*
 * Checks how WXSdkManager behaves before and after it is given a host. One test calls it with no
 * host and expects empty answers and a log line. The other passes a recording host to Init, and
 * reads back from its list which events the manager forwarded.
 */
namespace Pavik.Game.Tests;

public sealed class MiniGameTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly WXSdkManager manager = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void CallsWithoutAMiniGameHostDoNothing()
    {
        manager.ShowToast("hello");
        manager.ShowVideo(static (_, _) => { });
        // Without a host the queries must answer with false or null and not throw, so callers need
        // no check of their own.
        Assert.Equal((false, null, null), (manager.AdsIsReady(), manager.GetOnlineConfigParams("any"), manager.GetAccountInfoSync()));
        Assert.Contains(game.LogLines, static line => line.Contains("微信广告实例未初始化"));
    }

    [Fact]
    public void OneTimeEventsReachTheMiniGameHostOnce()
    {
        var host = new RecordingHost();
        manager.Init(host);
        manager.OnNewEvent("open", "{}");
        manager.OnNewEventOnlyOnce("first", "{}");
        // The second call with the same event id must stop in the manager, because the host below
        // records whatever reaches it and would list "first" twice.
        manager.OnNewEventOnlyOnce("first", "{}");
        Assert.Equal(["open", "first"], host.RecordedEvents);
    }

    private sealed class RecordingHost : WXSdkHandler
    {
        public List<string> RecordedEvents { get; } = [];

        public override void Update() { }

        public override void CreateBanner(WXCreateBannerAdParam[] adverts) { }

        public override void CreateInterstitial(WXCreateInterstitialAdParam[] adverts) { }

        public override void CreateVideo(WXCreateRewardedVideoAdParam[] adverts) { }

        public override void ShowBanner() { }

        public override void HideBanner() { }

        public override void ShowInterstitial() { }

        public override void ShowVideo(Action<string, bool> callback) { }

        public override bool AdsIsReady() => true;

        public override void ReportEventNow(string eventStr, string labelStr) { }

        public override void ReportEventCount(string eventStr, string labelStr, WxReportType type) { }

        /// <summary>
        /// Keeps the id and drops the properties; one-time events arrive here too, since the
        /// manager forwards both kinds through this method.
        /// </summary>
        public override void OnNewEvent(string eventId, string jsonProperties) => RecordedEvents.Add(eventId);

        public override void ShareAppMessage(string title, string imgURL) { }

        public override string? GetOnlineConfigParams(string paramKey) => null;

        public override void ShowToast(string msg) { }

        public override WXAccountInfo? GetAccountInfoSync() => null;
    }
}
