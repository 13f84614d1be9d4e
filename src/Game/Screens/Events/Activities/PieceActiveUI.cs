/*
 * Shows the goals or the offers of one event, and the time that is left. Awake loads the states of
 * both pages into PieceActControl before it draws, because the cells ask the control for them. A
 * tab changes selectedPageIndex and redraws, and a wakeup redraws the page that was selected last.
 * The window closes itself when its event is hidden.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of an event about one ship, with a page of goals and a page of offers. Opened with the event.</summary>
public sealed class PieceActiveUI : UIOrderBase
{
    private const int GoalsPage = 0;
    private const int OffersPage = 1;

    /// <summary>
    /// Redraws of the goals go through the same object, so that rows keep their places. A switch of
    /// tab replaces it, and the goals are then ordered anew.
    /// </summary>
    private StableRowOrder rowOrder = new();
    private int selectedPageIndex = GoalsPage;

    public PieceActiveUI()
    {
        Weight = 101;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PieceActControl PieceActControl => PieceActControl.I;

    /// <summary>
    /// The window must be opened with the event as its first argument, since the code reads it
    /// without a null check.
    /// </summary>
    private ActivityInfo_Piece Activity => GetArg<ActivityInfo_Piece>(0)!;

    /// <summary>
    /// Any value other than GoalsPage shows the offers. The selected tab is not changed here, so
    /// the next wakeup goes back to selectedPageIndex.
    /// </summary>
    public void RefreshPage(int shown)
    {
        Get("upMission").SetActive(shown == GoalsPage);
        Get("payMission").SetActive(shown != GoalsPage);
        Get("text_tips").SetActive(shown != GoalsPage);
        if (shown == GoalsPage)
            ShowGoals();
        else
            ShowOffers();
    }

    public void RefreshCD(int seconds) => Get<Text>("text_time").Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(seconds));

    public void InitUI() => RefreshPage(selectedPageIndex);

    public override void OnWakeup()
    {
        base.OnWakeup();
        // Only the goals are loaded again, and before the redraw, so that the cells read fresh
        // states.
        PieceActControl.InitMissionState(Activity);
        RefreshPage(selectedPageIndex);
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.Activity_Piece_Baihu);
    }

    protected override void Awake()
    {
        base.Awake();
        BindTab("btn_piece", GoalsPage);
        BindTab("btn_pay", OffersPage);
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Listen(MyGlobalEventType.ActiveEnterItemHide, args =>
        {
            // The message is sent with the id of an event, and those of other events are ignored.
            if (args is [int id, ..] && id == Activity.Id)
                CloseSelf();
        });
        CallEveryFrame(() => RefreshCD(PieceActControl.GetLastTime(Activity.Id)));
        PieceActControl.InitMissionState(Activity);
        PieceActControl.InitPayMissionState(Activity);
        Get<LargeDrawing>("img__ship").Show(Activity.EffName);
        Get<Text>("img_title").Content = LangText.GetText(Activity.Title);
        InitUI();
    }

    private void ShowGoals()
    {
        // OfType drops null rows, so an id without a goal leaves no empty cell.
        var goals = rowOrder.KeepOrder(Activity.MissionIds).Select(ActPieceMissionDictionary.GetParam).OfType<ActPieceMission>();
        Cells<PieceActMissionItem>("upContent").Show(goals, (cell, goal) => cell.SetData(Activity, goal));
    }

    private void ShowOffers()
    {
        var offers = Activity.PurchaseIds.Select(ActPiecePayDictionary.GetParam).OfType<ActPiecePay>();
        // Numbers are given after null rows are dropped, so they have no gaps: if the second of
        // three ids has no row, the third offer gets number 2.
        Cells<PieceActPayItem>("pieceContent").Show(offers.Index(), (cell, offer) => cell.SetData(Activity, offer.Item, offer.Index + 1));
    }

    private void BindTab(string tab, int leadsTo) => Get<Toggle>(tab).Changed.Add(isOn =>
    {
        // A toggle also reports when it goes off. Selecting the current page again does nothing
        // either, which keeps the order of its rows.
        if (!isOn || selectedPageIndex == leadsTo)
            return;
        selectedPageIndex = leadsTo;
        rowOrder = new StableRowOrder();
        RefreshPage(selectedPageIndex);
    });
}
