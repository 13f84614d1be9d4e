namespace Proj_pavik;

/// <summary>A button that gives the player something for watching a video or for a ticket. Players who see no advertisements get it at once.</summary>
public sealed class BtnVideo : UIVideoBtn
{
    private const int AdTicketItemId = 1004;
    private const string GraceUsedKey = "firstWatchAd";
    private const int MinGraceSeconds = 10;
    private const string WatchTextKey = "watch";
    private const string FreeTextKey = "GetOnce";

    /// <summary>The icon of the button if a click plays a video. Players who see no advertisements see <see cref="NoAdMark"/> instead.</summary>
    public Sprite? AdMark;

    public Sprite? NoAdMark;

    /// <summary>The part of the button that shows how many tickets the player has. It is hidden if the player has none.</summary>
    public PriceTag? TicketTag;

    private Action<bool>? adRewardCallBack;
    private Action? adClickCallBack;
    private (string First, string Second) reportParams = ("", "");
    private long callbackSetTime;
    private bool isFree;
    private bool isVideoSkipped = true;
    private bool isEnabled = true;
    private bool isGray;
    private bool isHiddenByLimit;

    /// <summary>The look of the button for players who see no advertisements. For all others, it is <see cref="ButtonLook.Plain"/>.</summary>
    [field: TemplateField]
    public ButtonLook FreeLook
    {
        get;
        set
        {
            field = value;
            RefreshBtnState();
        }
    }

    /// <summary>How many gifts the player gets with one click: for free, all that are left today; for a video or a ticket, one.</summary>
    public int GiftsPerClick { get => IsFree ? field : 1; set; } = 1;

    /// <summary>Whether the player sees no advertisements, so that a click alone is enough.</summary>
    public bool IsFree
    {
        get
        {
            isFree = isFree || UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;
            return isFree;
        }
    }

    private bool IsDailyLimitReached => Row is { TimesADay: > 0 } row && DailyDataControl.I.GetData(UseCountKey) >= row.TimesADay;

    private string UseCountKey => StrConst.VideoUseCountPrefix + videoID;

    private KitButton KitButton => GetComponent<KitButton>()!;

    private static int TicketCount => UserItemControl.I.GetItemNum(AdTicketItemId);

    /// <param name="onResult">Called with whether the player gets what is offered.</param>
    /// <param name="onClick">Called when a click starts a video or gives the gift without one, but not if no video is ready.</param>
    public void newAddVideoPlayCallBack(Action<bool> onResult, Action? onClick = null, string firstReport = "", string secondReport = "")
    {
        adRewardCallBack = onResult;
        adClickCallBack = onClick;
        reportParams = (firstReport, secondReport);
        callbackSetTime = DateTools.GetCurrentTotalSecond_Long();
        RemoveVideoBtnListeners();
        AddVideoPlayCallBack(AddADWatchTime);
        AddVideoBtnEvent(startsVideo =>
        {
            if (startsVideo)
                adClickCallBack?.Invoke();
        });
    }

    /// <summary>Shows the button if it is wanted and its gift can be offered; otherwise hides it.</summary>
    public void UpdateVisibility(bool isWanted) => SceneObject.SetActive(isWanted && CheckCanShowVideo());

    /// <summary>Enables or disables the button. Disable it while there is nothing to get, so that no video is watched and no ticket used in vain.</summary>
    public void SetBtnEnable(bool enabled)
    {
        IsInteractable = enabled;
        isEnabled = enabled;
        RefreshBtnState();
    }

    /// <summary>To be called before the button's gift is given: if that was the last one today, the button is hidden until the next day.</summary>
    public void RecordUse()
    {
        if (Row is not { TimesADay: > 0 })
            return;
        DailyDataControl.I.AddData(UseCountKey, 1);
        HideIfLimitReached();
    }

    public void SetText(string words) => KitButton.SetText(words);

    public void SetLangText(string key) => KitButton.Label!.GetComponent<LocalisedText>()!.Key = key;

    protected override void OnCreated()
    {
        base.OnCreated();
        RefreshBtnState();
        // Listens from here on and not from OnStarted, because a button that is hidden before its first frame must get the event, too.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UseNonAd, OnUseNonAd);
    }

    protected override void OnEnabled()
    {
        if (!HideIfLimitReached())
            base.OnEnabled();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UseNonAd, OnUseNonAd);
    }

    protected override void HandleClick()
    {
        if (IsFree)
        {
            ClaimWithoutVideo();
            return;
        }

        if (TicketCount == 0)
        {
            isVideoSkipped = false;
            base.HandleClick();
        }
        else if (UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.默认, videoID), AdTicketItemId, 1, showLack: true))
        {
            ClaimWithoutVideo();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.UseNonAd);
    }

    protected override void SetGray(bool isGray)
    {
        this.isGray = isGray;
        RefreshBtnState();
    }

    private void OnUseNonAd(object?[]? args)
    {
        // The button may have been destroyed with its window in this frame.
        if (!this.IsAlive())
            return;
        RefreshBtnState();
        if (!isHiddenByLimit || IsDailyLimitReached)
            return;
        isHiddenByLimit = false;
        SceneObject.SetActive(true);
    }

    private bool HideIfLimitReached()
    {
        if (!IsDailyLimitReached)
            return false;
        isHiddenByLimit = true;
        SceneObject.SetActive(false);
        return true;
    }

    private void RefreshBtnState()
    {
        var tickets = IsFree ? 0 : TicketCount;
        TicketTag?.SceneObject.SetActive(tickets > 0);
        TicketTag?.CountLabel?.Content = $"x{tickets}";
        // If OwnMark is null, the button shows the icon of its look, if there is one.
        if (isFree)
            KitButton.OwnMark = FreeLook == ButtonLook.Plain ? NoAdMark : null;
        else
            KitButton.OwnMark = tickets > 0 ? null : AdMark;
        var needsVideo = !isFree && tickets == 0;
        if (!isEnabled || (isGray && needsVideo))
            KitButton.Look = ButtonLook.Locked;
        else
            KitButton.Look = isFree ? FreeLook : ButtonLook.Plain;
        if (isFree && KitButton.Label?.GetComponent<LocalisedText>() is { Key: WatchTextKey } label)
            label.Key = FreeTextKey;
    }

    private void ClaimWithoutVideo()
    {
        PlayAudio();
        isVideoSkipped = true;
        adClickCallBack?.Invoke();
        // Keeps the present callback for all gifts, because after the first gift the window may already have set another one.
        var give = adRewardCallBack;
        for (var left = GiftsPerClick; left > 0; left--)
            RecordAndGive(isWatched: true, give);
    }

    private void AddADWatchTime(bool isWatched) => RecordAndGive(isWatched || TryUseGrace(), adRewardCallBack);

    private void RecordAndGive(bool isWatched, Action<bool>? give)
    {
        VideoGifts.RecordVideo(videoID, isWatched, isVideoSkipped, reportParams.First, reportParams.Second);
        give?.Invoke(isWatched);
        // This event saves the game. A video costs no item, so nothing else would save it.
        if (isWatched)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    /// <summary>Lets a video count although the player has closed it too early; only once on each device.</summary>
    private bool TryUseGrace()
    {
        if (DateTools.GetCurrentTotalSecond_Long() - callbackSetTime < MinGraceSeconds || Preferences.GetInt(GraceUsedKey) == 1)
            return false;
        Preferences.Set(GraceUsedKey, 1);
        return true;
    }
}
