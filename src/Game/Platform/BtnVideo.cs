namespace Proj_pavik;

/// <summary>A button that gives something for watching a video, for a ticket, or at once where the player sees no advertisements.</summary>
public sealed class BtnVideo : UIVideoBtn
{
    private const int AdTicket = 1004;
    private const string CourtesyGiven = "firstWatchAd";
    private const int SecondsForCourtesy = 10;
    private const string WatchKey = "watch";
    private const string FreeKey = "GetOnce";

    /// <summary>Stand before the words, for a video and for none.</summary>
    public Sprite? AdMark;

    public Sprite? NoAdMark;

    /// <summary>Shows the tickets that the player has, if there are any.</summary>
    public PriceTag? Ticket;

    private Action<bool>? adRewardCallBack;
    private Action? adClickCallBack;
    private (string First, string Second) reportParams = ("", "");
    private long bindTime;
    private bool isFree;
    private bool usedTicket = true;
    private bool isEnabled = true;
    private bool isGray;
    private bool isUsedUp;

    /// <summary>How it looks where it costs nothing. A video is a price, and stands on <see cref="ButtonLook.Plain"/>.</summary>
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

    /// <summary>How many gifts a press takes, and the window shows as one: all that are left today, but only one for a video or a ticket.</summary>
    public int Left { get => IsFree ? field : 1; set; } = 1;

    /// <summary>The player sees no advertisements, so a press is enough.</summary>
    public bool IsFree => isFree = isFree || UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;

    private bool IsUsedUp => Row is { TimesADay: > 0 } row && DailyDataControl.I.GetData(UsesKey) >= row.TimesADay;

    private string UsesKey => StrConst.VideoUses + videoID;

    private KitButton Face => GetComponent<KitButton>()!;

    private static int Tickets => UserItemControl.I.GetItemNum(AdTicket);

    /// <param name="onResult">Called with whether the player gets what is offered.</param>
    /// <param name="onClick">Called when a press is about to bring that about, and not when no video is ready.</param>
    public void newAddVideoPlayCallBack(Action<bool> onResult, Action? onClick = null, string firstReport = "", string secondReport = "")
    {
        (adRewardCallBack, adClickCallBack, reportParams) = (onResult, onClick, (firstReport, secondReport));
        bindTime = DateTools.GetCurrentTotalSecond_Long();
        RemoveVideoBtnListeners();
        AddVideoPlayCallBack(AddADWatchTime);
        AddVideoBtnEvent(startsVideo =>
        {
            if (startsVideo)
                adClickCallBack?.Invoke();
        });
    }

    /// <summary>It is there if it is wanted and can be offered.</summary>
    public void SetShown(bool isWanted) => SceneObject.SetActive(isWanted && CheckCanShowVideo());

    /// <summary>Nobody watches a video, or gives a ticket, where that brings nothing.</summary>
    public void SetBtnEnable(bool enabled)
    {
        isEnabled = IsInteractable = enabled;
        RefreshBtnState();
    }

    /// <summary>To be called by whoever is about to give what it offers: if that was the last time today, it is hidden until the next day.</summary>
    public void CountUse()
    {
        if (Row is not { TimesADay: > 0 })
            return;
        DailyDataControl.I.AddData(UsesKey, 1);
        HideIfUsedUp();
    }

    public void SetText(string words) => Face.SetText(words);

    public void SetLangText(string key) => Face.Label!.GetComponent<KeyedText>()!.Key = key;

    protected override void OnCreated()
    {
        base.OnCreated();
        RefreshBtnState();
        // Also by one that is hidden before its first frame.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UseNonAd, HearUseNonAd);
    }

    protected override void OnEnabled()
    {
        if (!HideIfUsedUp())
            base.OnEnabled();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UseNonAd, HearUseNonAd);
    }

    protected override void Press()
    {
        if (IsFree)
        {
            TakeWithoutVideo();
            return;
        }

        if (Tickets == 0)
        {
            usedTicket = false;
            base.Press();
        }
        else if (UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.默认, videoID), AdTicket, 1, showLack: true))
        {
            TakeWithoutVideo();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.UseNonAd);
    }

    protected override void SetGray(bool isGray)
    {
        this.isGray = isGray;
        RefreshBtnState();
    }

    private void HearUseNonAd(object?[]? args)
    {
        // Its window may have closed in this very frame.
        if (!this.IsAlive())
            return;
        RefreshBtnState();
        if (!isUsedUp || IsUsedUp)
            return;
        isUsedUp = false;
        SceneObject.SetActive(true);
    }

    private bool HideIfUsedUp()
    {
        if (!IsUsedUp)
            return false;
        isUsedUp = true;
        SceneObject.SetActive(false);
        return true;
    }

    private void RefreshBtnState()
    {
        var tickets = IsFree ? 0 : Tickets;
        Ticket?.SceneObject.SetActive(tickets > 0);
        Ticket?.Number?.Content = $"x{tickets}";
        // A look with a mark of its own needs no other one.
        Face.OwnMark = isFree ? (FreeLook == ButtonLook.Plain ? NoAdMark : null) : tickets > 0 ? null : AdMark;
        Face.Look = !isEnabled || (isGray && !isFree && tickets == 0) ? ButtonLook.Locked : isFree ? FreeLook : ButtonLook.Plain;
        if (isFree && Face.Label?.GetComponent<KeyedText>() is { Key: WatchKey } label)
            label.Key = FreeKey;
    }

    private void TakeWithoutVideo()
    {
        PlayAudio();
        usedTicket = true;
        adClickCallBack?.Invoke();
        // They are what the window shows now: after the first one it may offer something else.
        var give = adRewardCallBack;
        for (var left = Left; left > 0; left--)
            CountAndGive(isWatched: true, give);
    }

    private void AddADWatchTime(bool isWatched) => CountAndGive(isWatched || TakeCourtesy(), adRewardCallBack);

    private void CountAndGive(bool isWatched, Action<bool>? give)
    {
        VideoGifts.Count(videoID, isWatched, usedTicket, reportParams.First, reportParams.Second);
        give?.Invoke(isWatched);
        // Nothing was paid that would have it saved.
        if (isWatched)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    /// <summary>The first video on a device that was left early counts all the same.</summary>
    private bool TakeCourtesy()
    {
        if (DateTools.GetCurrentTotalSecond_Long() - bindTime < SecondsForCourtesy || Preferences.GetInt(CourtesyGiven) == 1)
            return false;
        Preferences.Set(CourtesyGiven, 1);
        return true;
    }
}
