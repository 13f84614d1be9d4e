namespace VexaSDK;

/// <summary>A button that plays a rewarded video. It hides where there is none, and where nothing is known of its number.</summary>
public class UIVideoBtn : Button, IVexaVideoBtn
{
    private const float SecondsBetweenShows = 0.5f;

    /// <summary>The number of its row among the <see cref="VideoBtnData"/>.</summary>
    public int videoID;

    /// <summary>Tells the statistics each time that it is seen.</summary>
    public bool AutoCallBtnShow = true;

    /// <summary>Its listeners are also told of a video that ends after the button is gone, and must be ready for that.</summary>
    public bool GivesLate;

    private readonly VideoOffer offer;
    private float nextShow;

    public UIVideoBtn() => offer = new VideoOffer(this)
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

    /// <summary>None where nothing is known of its number.</summary>
    protected VideoBtnData? Row => offer.Row;

    /// <summary>Gives it another row.</summary>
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

    /// <summary>The statistics get these texts in place of those in the table.</summary>
    public void SetVideoBtnData(string ReportLablel, string Video_param1, string Video_param2) => offer.Name(ReportLablel, Video_param1, Video_param2);

    /// <param name="listener">Told of each press whether it starts a video.</param>
    public void AddVideoBtnEvent(Action<bool> listener) => offer.Clicked.Add(listener);

    /// <param name="listener">Told whether the video was watched to its end.</param>
    public void AddVideoPlayCallBack(Action<bool> listener) => offer.Played.Add(listener);

    public void RemoveVideoBtnListeners() => offer.RemoveListeners();

    /// <summary>Whether it can be offered now; one of the kind <see cref="BtnShowType.Condition"/> comes or goes with the answer.</summary>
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

    /// <summary>Tells the statistics that it is seen.</summary>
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
        if (Time.Now < nextShow)
        {
            CLog.Log("激励视频多次激活，CD未好");
            return;
        }

        nextShow = Time.Now + SecondsBetweenShows;
        offer.Appear(AutoCallBtnShow);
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

    /// <summary>Shows whether a video is ready.</summary>
    protected virtual void SetGray(bool isGray) { }

    /// <summary>Tells the statistics of a video that has no name in the table.</summary>
    protected virtual void CustomizeReport() { }

    private sealed class PlayCoolDown : CoolDown;
}
