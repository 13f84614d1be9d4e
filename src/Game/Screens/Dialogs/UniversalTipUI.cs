namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks the player a question, with one or two buttons for the answer.</summary>
/// <remarks>
/// Two buttons need six arguments: the key of the question, the key and the action of the left button, the key of the right button, false, and the right
/// button's action. With true instead of false, the right button plays a video. Its action then gets whether the player has watched the video, and two
/// more arguments can follow: the video's id, and a line of text to show.
/// One button needs three arguments: the key of the question, and the key and the action of the button.
/// A button without an action only closes the window. It is highlighted as the safe answer, and belongs on the right.
/// </remarks>
public sealed class UniversalTipUI : UIOrderBase
{
    private const float ButtonPositionY = -190;
    private const float RightButtonX = 200;

    private Button rightButton = null!;
    private BtnVideo videoButton = null!;

    public UniversalTipUI() => Weight = 100;

    protected override void InitializeComponent()
    {
        rightButton = Get<Button>("btn_right");
        videoButton = Get<BtnVideo>("btn_right_video");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
        Get("Text_info").SetActive(false);
        if (GetArg<string>(3) is null)
            ShowOneButton();
        else
            ShowTwoButtons();
        Get<Text>("TipsText").Content = QuestionFormatter.Format(LangText.GetText(GetArg<string>(0)));
    }

    private void ShowOneButton()
    {
        PositionRightButton(0);
        Get("btn_left").SetActive(false);
        videoButton.UpdateVisibility(false);
        BindButton(rightButton, "txt_rightBtn", GetArg<string>(1), GetArg<Action>(2));
    }

    private void ShowTwoButtons()
    {
        PositionRightButton(RightButtonX);
        BindButton(Get<Button>("btn_left"), "txt_leftBtn", GetArg<string>(1), GetArg<Action>(2));
        var isVideo = GetArg<bool>(4);
        rightButton.SceneObject.SetActive(!isVideo);
        videoButton.UpdateVisibility(isVideo);
        if (isVideo)
        {
            BindVideoButton();
            return;
        }

        Get("btn_close").SetActive(false);
        BindButton(rightButton, "txt_rightBtn", GetArg<string>(3), GetArg<Action>(5));
        UpdateButtonLook("btn_left", GetArg<Action>(2));
        UpdateButtonLook("btn_right", GetArg<Action>(5));
    }

    private void BindVideoButton()
    {
        var onWatched = GetArg<Action<bool>>(5);
        videoButton.newAddVideoPlayCallBack(watched =>
        {
            if (m_isDispose)
                return;
            onWatched?.Invoke(watched);
            CloseSelf();
        });
        videoButton.SetLangText(GetArg<string>(3)!);
        if (GetArg<int>(6) is not 0 and var videoId)
            videoButton.ResetVideoBtnData(videoId);
        if (GetArg<string>(7) is not { } info)
            return;
        Get<Text>("Text_info").Content = info;
        Get("Text_info").SetActive(true);
    }

    private void PositionRightButton(float x) => rightButton.SceneObject.RectTransform.AnchoredPosition = new Vector2(x, ButtonPositionY);

    private void UpdateButtonLook(string button, Action? action) => Get<KitButton>(button).Look = action is null ? ButtonLook.Go : ButtonLook.Plain;

    private void BindButton(Button button, string label, string? key, Action? action)
    {
        Get<Text>(label).Content = LangText.GetText(key);
        button.AddClick(() =>
        {
            action?.Invoke();
            CloseSelf();
        });
    }
}
