namespace VexaSDK;

/// <content>Rewarded videos. Only one plays at a time, and each request gets exactly one answer.</content>
public sealed partial class AdsManager
{
    private const string VideoCompletedResult = "0";
    private const string VideoReadyStatus = "2";
    private const float RequestCooldownSeconds = 4;
    private const float VideoStartDelaySeconds = 0.2f;
    private const float AnswerTimeoutSeconds = 120;

    private readonly CoolDown requestCooldown = new();
    private Action<string, bool>? videoPlayAction;
    private int lastRequestId;

    /// <summary>Whether this class reports each watched video. Only for games without video buttons, because the buttons report it themselves.</summary>
    public bool IsOpenAdsRepory { get; set; }

    /// <summary>Forgets the last game's request for a video, without calling its callback.</summary>
    public void ResetVideoRequest()
    {
        videoPlayAction = null;
        IsOpenAdsRepory = false;
        GlobalData.IsLookVideo = false;
    }

    /// <summary>Plays a rewarded video.</summary>
    /// <param name="videFlag">The number of a <see cref="VideFlag"/>.</param>
    /// <param name="callBack">
    /// Called with this number, and with whether the video was watched to its end. This is false if another request came less than
    /// 4 seconds before, or if the platform does not answer within two minutes.
    /// </param>
    public async void ShowVide(int videFlag, Action<string, bool> callBack)
    {
        var flag = $"{videFlag}";
        if (requestCooldown.IsOn)
        {
            callBack(flag, false);
            return;
        }

        requestCooldown.Start(RequestCooldownSeconds);
        // A caller that still waits for an earlier video is told that the video was not watched.
        EndVideo(flag, isWatched: false);
        videoPlayAction = callBack;
        var request = ++lastRequestId;
        await Wait.RealSeconds(VideoStartDelaySeconds);
        // Meanwhile the player may have left the game that asked for the video.
        if (videoPlayAction is null)
            return;
        MsgDispatcher.SendMessage(GlobalEventType.ShowAdsVideo);
        if (AppSetting.IsVersionPackage)
            requestCooldown.Start(0);
        var isSkipped = AppSetting.IsVersionPackage || GlobalData.JumpVideo;
        if (isSkipped || !TryPlayVideo(videFlag))
        {
            EndVideo(flag, isWatched: isSkipped);
            return;
        }

        await Wait.RealSeconds(AnswerTimeoutSeconds);
        if (videoPlayAction is null || request != lastRequestId)
            return;
        CLog.Warning($"The platform has not answered for {AnswerTimeoutSeconds} seconds, so the video counts as not watched.");
        EndVideo(flag, isWatched: false);
    }

    /// <summary>Called by the native side when a video is over.</summary>
    public void afterVideo(string data)
    {
        var answer = Util.DataParse(data);
        var flag = answer.GetText("videoFlag");
        var result = answer.GetText("result");
        CLog.ReleaseLog($"Ads:解析视频回调：videoFlag[{flag}] result[{result}] ");
        // A second answer, or one that comes too late, is ignored.
        if (videoPlayAction is null)
            return;
        var isWatched = result == VideoCompletedResult;
        if (isWatched && IsOpenAdsRepory)
            ReportManager.Instance.ReportVideo(flag);
        MsgDispatcher.SendMessage(GlobalEventType.AdsPlayCallBack, isWatched);
        EndVideo(flag, isWatched);
    }

    /// <summary>Called by the native side with whether a video is ready.</summary>
    public void setVideoButtonStatus(string data)
    {
        var status = Util.DataParse(data).GetText("status");
        Log.Info($"Ads:收到插件视频按钮状态：status[{status}]");
        if (!VexaSDKManager.Instance.IsInstance || AppSetting.IsVersionPackage)
            return;
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode) && !IsVideoDefaultShowStatic())
            return;
        CLog.ReleaseLog($"发送按钮状态到业务层：status[{status}]");
        VexaSDKManager.Instance.ChangeVideoBtnState(status == VideoReadyStatus);
        MsgDispatcher.SendMessage(GlobalEventType.VideoButtonStatus, status);
    }

    private bool TryPlayVideo(int videFlag)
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
            Log.Exception(failure, "A rewarded video could not start");
            return false;
        }
    }

    private void EndVideo(string flag, bool isWatched)
    {
        GlobalData.IsLookVideo = false;
        // The stored callback is cleared before the call, because the callback may ask for the next video.
        var callBack = videoPlayAction;
        videoPlayAction = null;
        callBack?.Invoke(flag, isWatched);
    }
}
