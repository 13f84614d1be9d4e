namespace VexaSDK;

/// <summary>A button that plays a rewarded video. The button hides if the platform has no videos, or if the table has no row for the button.</summary>
public class UIVideoBtn : Button, IVexaVideoBtn
{
    private const float SecondsBetweenShows = 0.5f;

    /// <summary>The number of the button's row in the table of <see cref="VideoBtnData"/>.</summary>
    public int videoID;

    /// <summary>Whether the button reports to the statistics each time it is shown.</summary>
    public bool AutoCallBtnShow = true;

    /// <summary>Whether the listeners are called even if the video ends after the button was destroyed. They must be able to handle that.</summary>
    public bool GivesLate;

    private readonly VideoButtonController offer;
    private float nextShowTime;

    public UIVideoBtn() => offer = new VideoButtonController(this)
    {
        Playing = static () => PerGame<PlayCoolDown>.Instance,
        PlayAudio = PlayAudio,
        SetGray = SetGray,
        CustomizeReport = CustomizeReport,
    };

    public BtnState btnstate
    {
        get => offer.State;
        set => offer.State = value;
    }

    /// <summary>The button's row in the table; null if there is none.</summary>
    protected VideoBtnData? Row => offer.Row;

    /// <summary>Gives the button another row of the table.</summary>
    public void ResetVideoBtnData(int id)
    {
        if (id == videoID)
        {
            CLog.Log($"设置的ID与已有的ID是一样的=[{id}]");
            return;
        }

        videoID = id;
        offer.Read(id);
        if (!offer.Stands)
            SceneObject.SetActive(false);
    }

    /// <summary>Sets the button's name and additional data for the statistics, in place of the texts in the table.</summary>
    public void SetVideoBtnData(string ReportLablel, string Video_param1, string Video_param2) => offer.Name(ReportLablel, Video_param1, Video_param2);

    /// <param name="listener">Called at each press, with whether the press starts a video.</param>
    public void AddVideoBtnEvent(Action<bool> listener) => offer.Clicked.Add(listener);

    /// <param name="listener">Called after a video, with whether it was watched to its end.</param>
    public void AddVideoPlayCallBack(Action<bool> listener) => offer.VideoEnded.Add(listener);

    public void RemoveVideoBtnListeners() => offer.RemoveListeners();

    /// <summary>Whether the button can be offered now. A button of the kind <see cref="BtnShowType.Condition"/> is also shown or hidden accordingly.</summary>
    public bool CheckCanShowVideo()
    {
        offer.Read(videoID);
        return offer.CheckCanShowVideo();
    }

    public void SetButtonState(BtnState state)
    {
        if (offer.Row is not null)
            offer.SetState(state);
    }

    /// <summary>Reports to the statistics that the button is shown.</summary>
    /// <param name="IsAvailable">Whether the game offers its video now.</param>
    public void VideoBtnShow(bool IsAvailable) => offer.VideoBtnShow(IsAvailable);

    public void ReportEvent(string key, string label, int count) => ReportManager.Instance.ReportEvent(key, label, count);

    protected override void OnCreated()
    {
        offer.Read(videoID);
        if (offer.Row is null || offer.IsConditional)
            SceneObject.SetActive(false);
    }

    protected override void OnStarted()
    {
        if (!offer.Stands)
        {
            SceneObject.SetActive(false);
            return;
        }

        if (offer.IsConditional)
            return;
        SDKExtension.BindFunctionBtn(SDKOpenFunction.AdsVideo, this);
        VexaSDKManager.Instance.CheckVideoIsReady();
    }

    protected override void OnEnabled()
    {
        if (Time.Now < nextShowTime)
        {
            CLog.Log("激励视频多次激活，CD未好");
            return;
        }

        nextShowTime = Time.Now + SecondsBetweenShows;
        offer.OnButtonEnabled(AutoCallBtnShow);
    }

    protected override void OnDestroyed()
    {
        if (!GivesLate)
            offer.RemoveListeners();
    }

    protected override void Press() => offer.Press(Clicked.Invoke);

    protected virtual void PlayAudio()
    {
        if (offer.Row is { AudioId: not -1 } row)
            UIAudioManager.Instance.Play(AudioCompositeType.Parallel, row.AudioId);
    }

    /// <summary>Changes the button's look, depending on whether a video is ready. Subclasses can override this.</summary>
    protected virtual void SetGray(bool isGray) { }

    /// <summary>Reports a watched video to the statistics if the table has no name for it. Subclasses can override this.</summary>
    protected virtual void CustomizeReport() { }

    private sealed class PlayCoolDown : CoolDown;
}
