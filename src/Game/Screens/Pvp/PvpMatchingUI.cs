/*
 * Leads the player from the search to the battle. SuccessMatch, EnterRoom and AllReady switch the
 * visible parts, and the last two also set flags that TickMatching reads in every frame. Depending
 * on these it shows the time spent searching, counts down the wait for the opponent, or counts
 * down to the battle. Once hasMatchStarted is set, TickMatching does nothing more.
 */
using Proj_pavik.PbClientMsg;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the search for an opponent, until both players are ready. Ranked matches and survival matches both use it.</summary>
public sealed class PvpMatchingUI : UIOrderBase
{
    private const int SecondsPerMinute = 60;

    /// <summary>
    /// Whole seconds left for the opponent to enter the room. EnterRoom shows the number, and
    /// UpdateRoomCountdown lowers it.
    /// </summary>
    private int roomWaitLeft = ConfigMgr.Instance.constSettingConfig.PvpRoomWaitTime;
    /// <summary>
    /// Seconds until roomWaitLeft drops by one.
    /// </summary>
    private float tickTimer = 1;
    private float startCountdown = 3;
    private bool enteredRoom;
    private bool allReady;
    /// <summary>
    /// Also set when the wait in the room runs out without a battle, so it really means that the
    /// work per frame is over.
    /// </summary>
    private bool hasMatchStarted;
    private NumberText minutesText = null!;
    private NumberText secondsText = null!;

    public PvpMatchingUI() => Weight = 80;

    private static PvpMatchControl Match => PvpMatchControl.I;

    private static bool IsRanked => Match.Mode != PvpMatchControl.SurvivalMode;

    public void StartMatching() => ShowTitle("Pvp_Matching");

    /// <summary>Shows that an opponent was found.</summary>
    public void SuccessMatch()
    {
        // The parts are looked up in the window itself, so a call that comes while it has no
        // instance, or after its disposal, is ignored. EnterRoom and AllReady do the same.
        if (!isInstance || m_isDispose)
            return;
        foreach (var part in (string[])["Text_time1", "Text_time2", "Text_time3", "Text_title", "Btn_cancle", "Tip"])
            Get(part).SetActive(false);
        Get("Img_matchSuccess").SetActive(true);
    }

    /// <summary>Shows that the player has entered the room of the match, and waits for the opponent.</summary>
    public void EnterRoom()
    {
        if (!isInstance || m_isDispose)
            return;
        ShowMyself();
        foreach (var part in (string[])["Img_matchSuccess", "Text_time1", "Text_time3", "Tip", "Btn_cancle", "Search"])
            Get(part).SetActive(false);
        Get("Img_pk").SetActive(true);
        Get("Img_Info_other").SetActive(true);
        ShowTitle("Pvp_Waiting");
        Get("Text_time2").SetActive(true);
        Get<Text>("Text_time2").Content = $"{roomWaitLeft}";
        enteredRoom = true;
    }

    /// <summary>Shows the opponent, who has entered the room as well. The battle begins a few seconds later.</summary>
    public void AllReady()
    {
        if (!isInstance || m_isDispose)
            return;
        foreach (var part in (string[])["Text_title", "Text_time1", "Text_time2", "Text_time3", "Img_wenhao", "Text_loading"])
            Get(part).SetActive(false);
        var other = Match.EnemyPlayerData;
        Get("Known").SetActive(true);
        this.ShowPlayer(other, "Text_name_other", "PlayerAvatar_other", "PlayerFlag_other");
        ShowRankOrPower(other, "Text_rank_other", "Img_rank_other", "zhandouliIcon_Enemy", "ZhandouliText_enemy");
        // Picks the first ship whose id has a row in the table; OfType drops the ids without one.
        // If there is no opponent data or no known ship, the drawing isn't filled.
        var ship = other?.shipIds.Select(PlayerShipDictionary.GetParam).OfType<PlayerShip>().FirstOrDefault();
        if (ship is not null && ShipShowDataDictionary.GetParam(ship.ShipID) is { } row)
            Get<LargeDrawing>("Ship_other").Show(row, ship.Star);
        Get<LargeDrawing>("Ship_other").Color = Color.White;
        allReady = true;
    }

    public void CancleMatching() => CloseSelf();

    protected override void InitializeComponent()
    {
        minutesText = new NumberText(Get<Text>("Text_time1"), "00");
        secondsText = new NumberText(Get<Text>("Text_time3"), "00");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_cancle").AddClick(Cancel);
        ShowMyself();
        StartMatching();
        CallEveryFrame(TickMatching);
        // If another window replaces this one, the search ends too; otherwise nobody would see the opponent that is found.
        CallOnDestroy(Cancel);
    }

    /// <summary>
    /// Only sends the request; the window is closed separately, through CancleMatching. The check
    /// of the state matters because this also runs when the window is destroyed, which happens
    /// after a successful search too, when there is nothing left to cancel.
    /// </summary>
    private static void Cancel()
    {
        if (Match.State == PLayerStateEnum.Matching)
            Match.MatchCancelReqMsg();
    }

    private void ShowTitle(string key)
    {
        Get<LocalisedText>("Text_title").Key = key;
        Get("Text_title").SetActive(true);
    }

    private void ShowMyself()
    {
        var me = Match.MyPlayerData;
        this.ShowPlayer(me, "Text_name_self", "PlayerAvatar_self", "PlayerFlag_self");
        ShowRankOrPower(me, "Text_rank_self", "Img_rank_self", "zhandouliIcon_My", "ZhandouliText_my");
    }

    // Ranked matches show the rank of a player, survival matches the power.
    private void ShowRankOrPower(PvpMatchControl.PvpPlayerData? player, string rank, string rankIcon, string power, string powerText)
    {
        // The parts for both modes exist in the window, so each call switches one set on and the
        // other off. A missing player counts as a score or power of 0.
        Get(rank).SetActive(IsRanked);
        Get(rankIcon).SetActive(IsRanked);
        Get(power).SetActive(!IsRanked);
        if (IsRanked)
            this.ShowRank(player?.rankScore ?? 0, rank, rankIcon);
        else
            Get<Text>(powerText).Content = PowerFormatter.Format(player?.totalRank ?? 0);
    }

    private void TickMatching()
    {
        if (hasMatchStarted)
            return;
        if (Match.State == PLayerStateEnum.Matching)
        {
            var time = Match.GetMatchingTime();
            minutesText.Show(time / SecondsPerMinute);
            secondsText.Show(time % SecondsPerMinute);
        }

        // The order matters: enteredRoom stays set after AllReady, so allReady has to be tested
        // first to stop the countdown of the room.
        if (allReady)
            UpdateStartCountdown();
        else if (enteredRoom)
            UpdateRoomCountdown();
    }

    private void UpdateStartCountdown()
    {
        startCountdown -= Time.Delta;
        if (startCountdown <= 0)
            StartMatch();
    }

    /// <summary>
    /// Lowers the number by one each time a second has passed. With a wait of 10, the text goes
    /// from 10 down to 0, and at 0 the search is cancelled. The timer restarts at 1 instead of
    /// carrying over the excess, so a single frame of 2.5 seconds still takes off only one.
    /// </summary>
    private void UpdateRoomCountdown()
    {
        tickTimer -= Time.Delta;
        if (tickTimer > 0)
            return;
        tickTimer = 1;
        roomWaitLeft--;
        Get<Text>("Text_time2").Content = $"{roomWaitLeft}";
        if (roomWaitLeft >= 1)
            return;
        // Set before the search is cancelled, so that later frames neither count below zero nor
        // cancel again. The message appears only if CheckConnect returns true.
        hasMatchStarted = true;
        if (Match.CheckConnect())
            EasyFunction.ShowMessage(LangText.GetText("Pvp_EndLeft"));
        Match.CancelSearch();
    }

    private void StartMatch()
    {
        // The countdown stays at or below zero from now on, so without this flag the next frame
        // would enter the battle a second time.
        hasMatchStarted = true;
        if (IsRanked)
            Match.EnterPvpGame();
        else
            Match.EnterSurPvpGame();
    }
}
