namespace VexaSDK;

/// <summary>A button that plays a rewarded video. The button hides if the platform has no videos, or if the table has no row for the button.</summary>
public class UIVideoBtn : Button, IVexaVideoBtn
{
    private const float SecondsBetweenShowReports = 0.5f;

    /// <summary>The number of the button's row in the table of <see cref="VideoBtnData"/>.</summary>
    public int videoID;

    /// <summary>Whether the button reports to the statistics each time it is shown.</summary>
    public bool AutoCallBtnShow = true;

    /// <summary>Whether the listeners are called even if the video ends after the button was destroyed. They must be able to handle that.</summary>
    public bool NotifiesAfterDestroy;

    private readonly VideoButtonController controller;
    private float nextShowReportTime;

    public UIVideoBtn() => controller = new VideoButtonController(this)
    {
        GetPlayCoolDown = static () => PerGame<PlayCoolDown>.Instance,
        PlayAudio = PlayAudio,
        SetGray = SetGray,
        CustomizeReport = CustomizeReport,
    };

    public BtnState btnstate
    {
        get => controller.State;
        set => controller.State = value;
    }

    /// <summary>The button's row in the table; null if there is none.</summary>
    protected VideoBtnData? Row => controller.Row;

    /// <summary>Gives the button another row of the table.</summary>
    public void ResetVideoBtnData(int id)
    {
        if (id == videoID)
        {
            CLog.Log($"设置的ID与已有的ID是一样的=[{id}]");
            return;
        }

        videoID = id;
        controller.ReadRowAndReportTexts(id);
        if (!controller.IsAvailable)
            SceneObject.SetActive(false);
    }

    /// <summary>Sets the button's name and additional data for the statistics, in place of the texts in the table.</summary>
    public void SetVideoBtnData(string ReportLablel, string Video_param1, string Video_param2)
        => controller.SetReportTexts(ReportLablel, Video_param1, Video_param2);

    /// <param name="listener">Called at each press, with whether the press starts a video.</param>
    public void AddVideoBtnEvent(Action<bool> listener) => controller.Clicked.Add(listener);

    /// <param name="listener">Called after a video, with whether it was watched to its end.</param>
    public void AddVideoPlayCallBack(Action<bool> listener) => controller.VideoEnded.Add(listener);

    public void RemoveVideoBtnListeners() => controller.RemoveListeners();

    /// <summary>Whether the button can be offered now. A button of the kind <see cref="BtnShowType.Condition"/> is also shown or hidden accordingly.</summary>
    public bool CheckCanShowVideo()
    {
        controller.ReadRowAndReportTexts(videoID);
        return controller.CheckCanShowVideo();
    }

    public void SetButtonState(BtnState state)
    {
        if (controller.Row is not null)
            controller.SetState(state);
    }

    /// <summary>Reports to the statistics that the button is shown.</summary>
    /// <param name="IsAvailable">Whether the game offers its video now.</param>
    public void VideoBtnShow(bool IsAvailable) => controller.ReportButtonShown(IsAvailable);

    public void ReportEvent(string key, string label, int count) => ReportManager.Instance.ReportEvent(key, label, count);

    protected override void OnCreated()
    {
        controller.ReadRowAndReportTexts(videoID);
        if (controller.Row is null || controller.IsConditional)
            SceneObject.SetActive(false);
    }

    protected override void OnStarted()
    {
        if (!controller.IsAvailable)
        {
            SceneObject.SetActive(false);
            return;
        }

        if (controller.IsConditional)
            return;
        SDKExtension.BindFunctionBtn(SDKOpenFunction.AdsVideo, this);
        VexaSDKManager.Instance.CheckVideoIsReady();
    }

    protected override void OnEnabled()
    {
        if (Time.ScaledSeconds < nextShowReportTime)
        {
            CLog.Log("激励视频多次激活，CD未好");
            return;
        }

        nextShowReportTime = Time.ScaledSeconds + SecondsBetweenShowReports;
        controller.OnButtonEnabled(AutoCallBtnShow);
    }

    protected override void OnDestroyed()
    {
        if (!NotifiesAfterDestroy)
            controller.RemoveListeners();
    }

    protected override void HandleClick() => controller.Press(Clicked.Invoke);

    protected virtual void PlayAudio()
    {
        if (controller.Row is { AudioId: not -1 } row)
            UIAudioManager.Instance.Play(AudioCompositeType.Parallel, row.AudioId);
    }

    /// <summary>Changes the button's look, depending on whether a video is ready. Subclasses can override this.</summary>
    protected virtual void SetGray(bool isGray) { }

    /// <summary>Reports a watched video to the statistics if the table has no name for it. Subclasses can override this.</summary>
    protected virtual void CustomizeReport() { }

    private sealed class PlayCoolDown : CoolDown;
}
