namespace VexaSDK;

/// <content>Rewarded videos: one at a time, and each request is answered once.</content>
public sealed partial class AdsManager
{
    private const string WatchedToItsEnd = "0";
    private const string ReadyStatus = "2";
    private const float RequestSeconds = 4;
    private const float SecondsBeforeVideo = 0.2f;
    private const float MostSecondsToAnswer = 120;

    private readonly CoolDown requesting = new();
    private Action<string, bool>? videoPlayAction;
    private int lastRequest;

    /// <summary>Whether each video that was watched is counted a second time, for games without video buttons.</summary>
    public bool IsOpenAdsRepory { get; set; }

    /// <summary>Nobody waits any more for what was asked before.</summary>
    public void ForgetLastGame() => (videoPlayAction, IsOpenAdsRepory, GlobalData.IsLookVideo) = (null, false, false);

    /// <summary>Has a rewarded video played.</summary>
    /// <param name="videFlag">The number of a <see cref="VideFlag"/>.</param>
    /// <param name="callBack">
    /// Is told that number and whether the video was watched to its end. It was not if another one had begun less than 4 seconds before,
    /// or if the platform says nothing for two minutes.
    /// </param>
    public async void ShowVide(int videFlag, Action<string, bool> callBack)
    {
        var flag = $"{videFlag}";
        if (requesting.IsOn)
        {
            callBack(flag, false);
            return;
        }

        requesting.Start(RequestSeconds);
        // Whoever still waits for an earlier one waits in vain.
        EndVideo(flag, isWatched: false);
        videoPlayAction = callBack;
        var request = ++lastRequest;
        await Wait.RealSeconds(SecondsBeforeVideo);
        // Whoever asked may have left the game meanwhile.
        if (videoPlayAction is null)
            return;
        MsgDispatcher.SendMessage(GlobalEventType.ShowAdsVideo);
        if (AppSetting.IsVersionPackage)
            requesting.Start(0);
        var isSkipped = AppSetting.IsVersionPackage || GlobalData.JumpVideo;
        if (isSkipped || !TryPlay(videFlag))
        {
            EndVideo(flag, isWatched: isSkipped);
            return;
        }

        await Wait.RealSeconds(MostSecondsToAnswer);
        if (videoPlayAction is null || request != lastRequest)
            return;
        CLog.Warning($"The platform has said nothing about a video for {MostSecondsToAnswer} seconds; it counts as not watched.");
        EndVideo(flag, isWatched: false);
    }

    /// <summary>A message of the native side: the video is over.</summary>
    public void afterVideo(string data)
    {
        var answer = Util.DataParse(data);
        var (flag, result) = (answer.Text("videoFlag"), answer.Text("result"));
        CLog.ReleaseLog($"Ads:解析视频回调：videoFlag[{flag}] result[{result}] ");
        // A second answer, or one that comes too late, is nobody's.
        if (videoPlayAction is null)
            return;
        var isWatched = result == WatchedToItsEnd;
        if (isWatched && IsOpenAdsRepory)
            ReportManager.Instance.ReportVideo(flag);
        MsgDispatcher.SendMessage(GlobalEventType.AdsPlayCallBack, isWatched);
        EndVideo(flag, isWatched);
    }

    /// <summary>A message of the native side: how its videos stand.</summary>
    public void setVideoButtonStatus(string data)
    {
        var status = Util.DataParse(data).Text("status");
        Log.Info($"Ads:收到插件视频按钮状态：status[{status}]");
        if (!VexaSDKManager.Instance.IsInstance || AppSetting.IsVersionPackage || (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode) && !IsVideoDefaultShowStatic()))
            return;
        CLog.ReleaseLog($"发送按钮状态到业务层：status[{status}]");
        VexaSDKManager.Instance.ChangeVideoBtnState(status == ReadyStatus);
        MsgDispatcher.SendMessage(GlobalEventType.VideoButtonStatus, status);
    }

    private bool TryPlay(int videFlag)
    {
        if (AppSetting.IsIgnoreSDK)
            return false;
        GlobalData.IsLookVideo = true;
        try
        {
            ShowVideoStatic(videFlag);
            return true;
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "the start of a rewarded video");
            return false;
        }
    }

    private void EndVideo(string flag, bool isWatched)
    {
        GlobalData.IsLookVideo = false;
        // The answer may ask for the next one.
        var callBack = videoPlayAction;
        videoPlayAction = null;
        callBack?.Invoke(flag, isWatched);
    }
}
