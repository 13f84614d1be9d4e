/*
 * Lets a tapped scene model play a rewarded video, leaving nearly all the work to a
 * VideoButtonController. On creation the table row is read, and a model without a row, or of the
 * Condition kind, is hidden. On start the other models subscribe to the platform's video status,
 * which sets the button state. A tap goes to the controller's Press, which starts a video only in
 * the Active state and outside its cooldowns.
 */
using System.Globalization;

namespace VexaSDK;

/// <summary>Plays a rewarded video when a model in the scene is tapped, as <see cref="UIVideoBtn"/> does in a window.</summary>
public class ModelVideoBtn : Component, IPointerClickListener
{
    /// <summary>
    /// While this is false, a tap is dropped before any sound, cooldown or report.
    /// </summary>
    public bool UseThisMousDwon = true;

    /// <inheritdoc cref="UIVideoBtn.videoID"/>
    public int videoID;

    /// <inheritdoc cref="UIVideoBtn.AutoCallBtnShow"/>
    public bool AutoCallBtnShow = true;

    private readonly VideoButtonController controller;

    /// <summary>
    /// PlayAudio, SetGray and CustomizeReport are virtual, so the controller calls a subclass's
    /// overrides through these delegates.
    /// </summary>
    public ModelVideoBtn() => controller = new VideoButtonController(this)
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

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!UseThisMousDwon)
            return;
        Log.Info("点击OnMouseDown");
        controller.Press();
    }

    /// <inheritdoc cref="UIVideoBtn.ResetVideoBtnData"/>
    public void ResetVideoBtnData(int id)
    {
        if (id == videoID)
        {
            CLog.Log($"设置的ID与已有的ID是一样的=[{id}]");
            return;
        }

        videoID = id;
        // Only the row changes: the video flag, show type and sound are new, but the statistics
        // label and parameters set earlier stay.
        controller.ReadRow(id);
        if (!controller.IsAvailable)
            SceneObject.SetActive(false);
    }

    /// <inheritdoc cref="UIVideoBtn.SetVideoBtnData"/>
    public void SetVideoBtnData(string ReportLablel, string Video_param1, string Video_param2)
        => controller.SetReportTexts(ReportLablel, Video_param1, Video_param2);

    /// <inheritdoc cref="UIVideoBtn.AddVideoBtnEvent"/>
    public void AddVideoBtnEvent(Action<bool> listener) => controller.Clicked.Add(listener);

    /// <inheritdoc cref="UIVideoBtn.AddVideoPlayCallBack"/>
    public void AddVideoPlayCallBack(Action<bool> listener) => controller.VideoEnded.Add(listener);

    public void RemoveVideoBtnListeners() => controller.RemoveListeners();

    /// <inheritdoc cref="UIVideoBtn.CheckCanShowVideo"/>
    public bool CheckCanShowVideo() => controller.CheckCanShowVideo();

    public void SetButtonState(BtnState state) => controller.SetState(state);

    /// <inheritdoc cref="UIVideoBtn.VideoBtnShow"/>
    public void VideoBtnShow(bool IsAvailable) => controller.ReportButtonShown(IsAvailable);

    protected override void OnCreated()
    {
        controller.ReadRowAndReportTexts(videoID);
        // A Condition model stays hidden until CheckCanShowVideo finds a ready video and shows it.
        if (controller.Row is null || controller.IsConditional)
            SceneObject.SetActive(false);
    }

    protected override void OnEnabled() => controller.OnButtonEnabled(AutoCallBtnShow);

    protected override void OnStarted()
    {
        if (!controller.IsAvailable || controller.IsConditional)
            return;
        MsgDispatcher.AddEventListener(GlobalEventType.VideoButtonStatus, OnVideoButtonStatus);
        // Status messages only bring later changes, so the first state is queried here.
        SetButtonState(SDKExtension.IsOpen(SDKOpenFunction.VideoIsReady, refresh: true) ? BtnState.Active : BtnState.ActiveNotClick);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.VideoButtonStatus, OnVideoButtonStatus);
        controller.RemoveListeners();
    }

    /// <summary>
    /// Press returns before this call if there is no row, so Row is not null here.
    /// </summary>
    protected virtual void PlayAudio() => UIAudioManager.Instance.Play(AudioCompositeType.Parallel, controller.Row!.AudioId);

    /// <inheritdoc cref="UIVideoBtn.SetGray"/>
    protected virtual void SetGray(bool isGray) { }

    /// <inheritdoc cref="UIVideoBtn.CustomizeReport"/>
    protected virtual void CustomizeReport() { }

    private void OnVideoButtonStatus(object?[]? args)
    {
        // The text maps directly to BtnState: "0" hides the model, "1" grays it and "2" makes it
        // Active. Other arguments are ignored, so the cast and parse cannot fail.
        if (args is ["0" or "1" or "2", ..])
            SetButtonState((BtnState)int.Parse((string)args[0]!, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// As a separate type argument for PerGame, this keeps the play cooldown apart from that of
    /// UIVideoBtn.
    /// </summary>
    private sealed class PlayCoolDown : CoolDown;
}
