namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of an event about one ship, with a page of goals and a page of offers. Opened with the event.</summary>
public sealed class PieceActiveUI : UIOrderBase
{
    private const int Goals = 0;
    private const int Offers = 1;

    private StableRowOrder rows = new();
    private int page = Goals;

    public PieceActiveUI()
    {
        Weight = 101;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PieceActControl Progress => PieceActControl.I;

    private ActivityInfo_Piece Activity => GetArg<ActivityInfo_Piece>(0)!;

    public void RefreshPage(int shown)
    {
        Get("upMission").SetActive(shown == Goals);
        Get("payMission").SetActive(shown != Goals);
        Get("text_tips").SetActive(shown != Goals);
        if (shown == Goals)
            ShowGoals();
        else
            ShowOffers();
    }

    public void RefreshCD(int seconds) => Get<Text>("text_time").Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(seconds));

    public void InitUI() => RefreshPage(page);

    public override void OnWakeup()
    {
        base.OnWakeup();
        Progress.InitMissionState(Activity);
        RefreshPage(page);
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Activity_Piece_Baihu);
    }

    protected override void Awake()
    {
        base.Awake();
        BindTab("btn_piece", Goals);
        BindTab("btn_pay", Offers);
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Listen(MyGlobalEventType.ActiveEnterItemHide, args =>
        {
            if (args is [int id, ..] && id == Activity.Id)
                CloseSelf();
        });
        CallEveryFrame(() => RefreshCD(Progress.GetLastTime(Activity.Id)));
        Progress.InitMissionState(Activity);
        Progress.InitPayMissionState(Activity);
        Get<LargeDrawing>("img__ship").Show(Activity.EffName);
        Get<Text>("img_title").Content = LangText.GetText(Activity.Title);
        InitUI();
    }

    private void ShowGoals()
    {
        var goals = rows.Keep(Activity.MissionIds).Select(ActPieceMissionDictionary.GetParam).OfType<ActPieceMission>();
        Cells<PieceActMissionItem>("upContent").Show(goals, (cell, goal) => cell.SetData(Activity, goal));
    }

    private void ShowOffers()
    {
        var offers = Activity.PurchaseIds.Select(ActPiecePayDictionary.GetParam).OfType<ActPiecePay>();
        Cells<PieceActPayItem>("pieceContent").Show(offers.Index(), (cell, offer) => cell.SetData(Activity, offer.Item, offer.Index + 1));
    }

    private void BindTab(string tab, int leadsTo) => Get<Toggle>(tab).Changed.Add(isOn =>
    {
        if (!isOn || page == leadsTo)
            return;
        page = leadsTo;
        rows = new StableRowOrder();
        RefreshPage(page);
    });
}
