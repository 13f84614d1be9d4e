using System.Collections;

namespace VexaSDK;

/// <summary>The common part of all buttons for rewarded videos: it reads the button's row, reports each step, and starts the video.</summary>
internal sealed class VideoButtonController(Component button)
{
    private const float PLAYVIDEOCD = 5;
    private const float CLICKBTNCD = 1;
    private const float ReportDelaySeconds = 1;

    private readonly CoolDown clickCooldown = new();
    private BtnReportState btnReportState;
    private string reportLabel = "";
    private string reportParameter1 = "";
    private string reportParameter2 = "";
    private bool hasOwnReportTexts;

    /// <summary>The cooldown that blocks all buttons of the same class while a video begins.</summary>
    public required Func<CoolDown> GetPlayCoolDown { get; init; }

    /// <summary>Plays the sound of a press. Called for each press, even if it is refused.</summary>
    public required Action PlayAudio { get; init; }

    /// <summary>Makes the button gray (true) if no video is ready.</summary>
    public required Action<bool> SetGray { get; init; }

    /// <summary>Called after a watched video whose row has no name for the statistics.</summary>
    public required Action CustomizeReport { get; init; }

    /// <summary>Raised at each press, with whether the press will start a video.</summary>
    public VideoBtnEvent Clicked { get; } = new();

    /// <summary>Raised after a video, with whether it was watched to its end.</summary>
    public VideoBtnEvent VideoEnded { get; } = new();

    public VideoBtnData? Row { get; private set; }

    public BtnState State { get; set; }

    /// <summary>Whether the platform offers videos, and the table has a row for the button.</summary>
    public bool IsAvailable => IsCanShowAdsVideo && Row is not null;

    public bool IsConditional => Row?.showType == BtnShowType.Condition;

    private static ReportManager ReportManager => ReportManager.Instance;

    private bool IsCanShowAdsVideo { get; set; } = true;

    /// <summary>Reads the button's row in the table.</summary>
    public void ReadRowAndReportTexts(int videoId)
    {
        if (hasOwnReportTexts)
        {
            IsCanShowAdsVideo = SDKExtension.IsOpen(SDKOpenFunction.AdsVideo);
            return;
        }

        ReadRow(videoId);
        if (Row is null)
            return;
        reportLabel = Row.ReportLable;
        reportParameter1 = Row.Video_param1;
        reportParameter2 = Row.Video_param2;
    }

    /// <summary>Reads the button's row in the table, but keeps the present names for the statistics.</summary>
    public void ReadRow(int videoId)
    {
        IsCanShowAdsVideo = SDKExtension.IsOpen(SDKOpenFunction.AdsVideo);
        Row = VideoBtnManager.GetVideoBtnData(videoId);
    }

    /// <summary>Sets the button's name and additional data for the statistics, in place of the texts in the table.</summary>
    public void SetReportTexts(string newReportLable, string newParam1, string newParam2)
    {
        reportLabel = newReportLable;
        reportParameter1 = newParam1;
        reportParameter2 = newParam2;
        hasOwnReportTexts = true;
    }

    /// <summary>Whether the button can be offered now. A button of the kind Condition is also shown or hidden accordingly.</summary>
    public bool CheckCanShowVideo()
    {
        if (!IsAvailable || !IsConditional)
            return IsAvailable;
        CreateVideoReport();
        var isReady = SDKExtension.IsOpen(SDKOpenFunction.VideoIsReady, refresh: true);
        button.SceneObject.SetActive(isReady);
        State = isReady ? BtnState.Active : BtnState.ActiveNotClick;
        if (isReady)
            VideoIsReadyReport();
        return isReady;
    }

    public void SetState(BtnState state)
    {
        State = state;
        if (state == BtnState.Hide)
            button.SceneObject.SetActive(false);
        else
            SetGray(state == BtnState.ActiveNotClick);
        if (state == BtnState.Active && btnReportState == BtnReportState.Create)
            VideoIsReadyReport();
    }

    /// <summary>Called when the button's object was switched on.</summary>
    /// <param name="tells">Whether to report this to the statistics immediately.</param>
    public void OnButtonEnabled(bool tells)
    {
        if (!IsAvailable)
        {
            button.SceneObject.SetActive(false);
            return;
        }

        if (tells)
            ReportButtonShown(isAvailable: true);
        if (!IsConditional)
            ScheduleReport();
    }

    /// <summary>Reports to the statistics that the button is shown.</summary>
    /// <param name="isAvailable">Whether the game offers its video now.</param>
    public void ReportButtonShown(bool isAvailable)
    {
        if (!isAvailable)
            ReportManager.NewReportVideoUnable(reportLabel);
        else if (AdsManager.Instance.isVideoReady())
            ReportManager.NewReportVideoShow(reportLabel, reportParameter1, reportParameter2);
        else
            ReportManager.NewReportVideoNoAds(reportLabel);
    }

    /// <param name="click">Called at each press, in addition to the video.</param>
    public void Press(Action? click = null)
    {
        if (Row is null)
            return;
        PlayAudio();
        if (GetPlayCoolDown().IsOn)
        {
            CLog.Log($"目前正处于视频播放CD中:{GetPlayCoolDown().SecondsLeft}");
            return;
        }

        if (clickCooldown.IsOn)
        {
            CLog.Log($"目前正处于视频点击CD中{clickCooldown.SecondsLeft}");
            return;
        }

        clickCooldown.Start(CLICKBTNCD);
        ReportManager.TrackVideo(3);
        ReportManager.NewReportVideoClick(reportLabel, reportParameter1, reportParameter2);
        Clicked.Invoke(State == BtnState.Active);
        click?.Invoke();
        if (State != BtnState.Active)
            return;
        GetPlayCoolDown().Start(PLAYVIDEOCD);
        ReportManager.NewReportVideoPlay(reportLabel, reportParameter1, reportParameter2);
        AdsManager.Instance.ShowVide((int)Row.VideFlag, OnVideoEnded);
    }

    public void RemoveListeners()
    {
        Clicked.RemoveAllListeners();
        VideoEnded.RemoveAllListeners();
    }

    private void OnVideoEnded(string flag, bool isWatched)
    {
        if (Row!.showType == BtnShowType.MultipleShow)
        {
            btnReportState = BtnReportState.None;
            if (button.IsAlive() && button.SceneObject.ActiveInHierarchy)
                ScheduleReport();
        }

        if (isWatched)
            ReportWatched(Row);
        else
            ReportManager.NewReportVideoFail(reportLabel, reportParameter1, reportParameter2);
        VideoEnded.Invoke(isWatched);
    }

    private void ReportWatched(VideoBtnData row)
    {
        ReportManager.NewReportVideoSuccess(reportLabel, reportParameter1, reportParameter2);
        var key = ReportManager.GetVideoCounterKey(row.VideFlag);
        ReportManager.ReportEvent(key, AppSetting.MineGameName, 1);
        if (row.ReportLable.Length > 0)
            ReportManager.ReportEvent($"{key}_{AppSetting.MineGameName}", row.ReportLable, 1);
        else
            CustomizeReport();
    }

    private void ScheduleReport() => button.StartRoutine(ReportAfterDelay());

    private IEnumerator ReportAfterDelay()
    {
        yield return Wait.Seconds(ReportDelaySeconds);
        CreateVideoReport();
        if (SDKExtension.IsOpen(SDKOpenFunction.VideoIsReady))
            VideoIsReadyReport();
    }

    private void CreateVideoReport()
    {
        ReportManager.TrackVideo(1);
        btnReportState = BtnReportState.Create;
    }

    private void VideoIsReadyReport()
    {
        ReportManager.TrackVideo(2);
        btnReportState = BtnReportState.Ready;
    }
}
