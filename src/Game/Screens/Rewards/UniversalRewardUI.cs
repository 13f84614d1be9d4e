using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The rewards that wait, one after the other; closing it takes them. Opened with how they are booked (ItemWayInfo), whether a video brings more
/// (bool), its number (int), whether they are for rest (bool), its minutes (int), and a line above them (string).
/// </summary>
public sealed class UniversalRewardUI : UIOrderBase, IWaitingRewards
{
    private const int Columns = 4;
    private const int CellHeight = 195;
    private const int Spacing = 10;
    private const float RevealStep = 0.15f;
    private const int LeastRest = 30;
    private const int FullRest = 480;
    private const int MoreRest = 120;

    private readonly List<UserTempPackage> pendingPackages = TempDataManager.Instance.GetMyTempPackages();
    private RewardCells cells = null!;
    private RewardSubject subject = null!;
    private KitHurry hurry = null!;
    private BtnVideo twice = null!;
    private BtnVideo moreTime = null!;
    private ScrollView scroll = null!;
    private RectTransform content = null!;
    private Routine? reveal;
    private ItemWayInfo itemWay = ItemWayInfo.Uni;
    private Action? videoCallback;
    private bool canDouble;
    private bool isHangup;
    private bool obtained;
    private int restMinutes;
    private int lastVisibleIndex;

    public UniversalRewardUI() => (Weight, UINode) = (120, EUINode.UIPopup);

    /// <summary>Shows what waits now.</summary>
    public override void Refresh()
    {
        obtained = false;
        cells.Clear();
        content.AnchoredPosition = Vector2.Zero;
        Reveal(cells.Update());
    }

    /// <summary>A line above the rewards.</summary>
    public void SetTips(string text)
    {
        Get<Text>("Txt_Tips").Content = text;
        Get("Txt_Tips").SetActive(true);
    }

    /// <param name="callback">Follows when a video has doubled the rewards.</param>
    public void SetVBtnCallback(Action callback) => videoCallback = callback;

    /// <summary>Whoever closes it, and how, the rewards are the player's.</summary>
    public override void CloseSelf()
    {
        Obtain();
        base.CloseSelf();
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(isHangup ? PopUpEnum.HangUp : PopUpEnum.Universal, this);
    }

    protected override void InitializeComponent()
    {
        itemWay = GetArg<ItemWayInfo>(0) ?? ItemWayInfo.Uni;
        (canDouble, isHangup, restMinutes) = (GetArg<bool>(1), GetArg<bool>(3), GetArg<int>(4));
        cells = new RewardCells(this, "RewardScroll", pendingPackages);
        subject = new RewardSubject(this);
        hurry = Get<KitHurry>("Background");
        twice = Get<BtnVideo>("Btn_Double");
        moreTime = Get<BtnVideo>("Btn_MoreTime");
        scroll = Get<ScrollView>("RewardScroll");
        content = scroll.Content!;
        lastVisibleIndex = ((int)scroll.SceneObject.RectTransform.Height / (CellHeight + Spacing) * Columns) - 1;
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Text>("Txt_Tips").Content = GetArg<string>(5) is { Length: > 0 } tips ? tips : Explain(itemWay.ItemWay);
        Offer(twice, OnDoubled);
        Offer(moreTime, OnRested);
        Get<Button>("Btn_Obtain").AddClick(CloseSelf);
    }

    /// <summary>What meets the player at home, without a press, says where it comes from.</summary>
    private static string Explain(ItemWay way) => way switch
    {
        ItemWay.产出_游戏历程 => LangText.GetText("UniversalReward_Story"),
        ItemWay.产出_模式3排名奖励 => LangText.GetText("UniversalReward_Lane"),
        _ => "",
    };

    private void Offer(BtnVideo button, Action onWatched)
    {
        if (canDouble)
            button.ResetVideoBtnData(GetArg<int>(2));
        button.newAddVideoPlayCallBack(isWatched =>
        {
            if (!isWatched || !canDouble || obtained)
                return;
            canDouble = false;
            onWatched();
        });
    }

    private void Obtain()
    {
        if (obtained)
            return;
        obtained = true;
        TempDataManager.Instance.ObtainMyTempPackage(itemWay);
    }

    private void OnDoubled()
    {
        // A new one: the old way may be the one of all other rewards, too.
        itemWay = new ItemWayInfo(itemWay.ItemWay + 1, itemWay.msg);
        Reveal(cells.Double(), RewardCells.CountSeconds);
        videoCallback?.Invoke();
    }

    private void OnRested()
    {
        TempDataManager.Instance.AddTempPackages(TempDataManager.MakeIdentify(HangupControl.I.GetHangupRwdLstByTime(MoreRest), []), keepPending: true);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GetIdleReward, 1);
        CloudSaveManager.Instance.SaveToCloud();
        // These are for more than the player has rested.
        restMinutes = 0;
        Reveal(cells.Update());
    }

    private void Reveal(int first, float delay = 0)
    {
        cells.Choose(subject.Show(pendingPackages));
        // One alone needs no list.
        scroll.SceneObject.SetActive(cells.Count > 1);
        reveal?.Stop();
        reveal = Run(ShowAndGetRewards(first, cells.Count, delay));
    }

    private IEnumerator ShowAndGetRewards(int first, int end, float delay)
    {
        hurry.Begin();
        scroll.Vertical = false;
        ShowButtons(areShown: false);
        Get("Txt_hangup").SetActive(false);
        yield return Wait.RealSeconds(delay);
        for (var i = first; i < end; i++)
        {
            ShowRest();
            cells.Reveal(i);
            yield return Wait.Until(static () => !RewardSubject.IsPresenting);
            if (cells[i].CheckIsWingman || cells[i].CheckIsPilot)
                cells[i].ShowWingmanObtain();
            for (var left = i + 1 < end ? RevealStep : 0; left > 0 && !hurry.IsHurried; left -= Time.UnscaledDelta)
                yield return null;
            yield return Wait.Until(static () => !EasyFunction.IsOpenView<GetShipUI>());
            if (i >= lastVisibleIndex && i % Columns == Columns - 1 && i + 1 < end)
                content.AnchoredPosition += new Vector2(0, CellHeight + Spacing);
        }

        ShowButtons(areShown: true);
        scroll.Vertical = true;
        hurry.End();
    }

    private void ShowRest()
    {
        if (!isHangup || restMinutes < LeastRest)
            return;
        Get<Text>("Txt_hangup").Content = restMinutes < FullRest
            ? LangText.GetFormat("guajishijian_Tip", $"{restMinutes} {LangText.GetText("DailyTask2")}")
            : LangText.GetFormat("HangupTip", FullRest / 60);
        Get("Txt_hangup").SetActive(true);
    }

    private void ShowButtons(bool areShown)
    {
        twice.SetShown(areShown && canDouble && !isHangup);
        moreTime.SetShown(areShown && canDouble && isHangup);
        var offersMore = twice.SceneObject.ActiveSelf || moreTime.SceneObject.ActiveSelf;
        Get("Btn_Obtain").SetActive(areShown);
        Get<KitButton>("Btn_Obtain").Show(offersMore ? ButtonLook.Plain : ButtonLook.Take);
        Get<KeyedText>("ObtainWords").Key = offersMore ? "Win_TakeOnce" : "Win_Claim";
    }
}
