namespace Proj_pavik.UI.MainMenu;

/// <summary>The base of the windows that show both players during a match, the opponent on the right. Each kind of match has its own window.</summary>
public abstract class MatchPlayersUI : UIOrderBase
{
    private const int SecondsPerMinute = 60;

    /// <summary>The key that asks whether to leave the match. In other battles, it pauses the battle.</summary>
    private const string LeaveKey = "Escape";

    private int displayedMyScore;
    private int displayedEnemyScore;
    private NumberText timeText = null!;
    private MatchLeadView leadView = null!;

    private protected static PvpMatchControl PvpMatch => PvpMatchControl.I;

    /// <summary>By how many points the player leads. Below 0, the opponent leads.</summary>
    private static int ScoreLead => Math.Max(0, PvpMatch.CurScore) - Math.Max(0, PvpMatch.EnemyScore);

    public void UpdateMyScore(int score)
    {
        ShowScore(ref displayedMyScore, score, "Text_scoreLeft");
        // A real opponent's score is only compared when it arrives; with an outdated score, the game could tell both players that they lead.
        if (PvpMatch.IsRobot || PvpMatch.EnemyDie)
            UpdateLead();
    }

    public void UpdateEnemyScore(int score)
    {
        ShowScore(ref displayedEnemyScore, score, "Text_scoreRight");
        UpdateLead();
    }

    public abstract void UpdateMyShipHp(float percent);

    public abstract void UpdateEnemyShipHp(float percent);

    public void UpdateMyFireLv(int level) => ShowFireLevel(level, "Text_fireLeft", "pavik_eff_pvp_level1");

    public void UpdateEnemyFireLv(int level) => ShowFireLevel(level, "Text_fireRight", "pavik_eff_pvp_level2");

    /// <summary>Marks the player as fallen when there is no health left.</summary>
    public void Death_Left(float percent) => UpdateDeathMark(percent, "Img_death_left");

    /// <summary>Marks the opponent as fallen when there is no health left.</summary>
    public void Death_Right(float percent) => UpdateDeathMark(percent, "Img_death_right");

    protected override void InitializeComponent()
    {
        timeText = new NumberText(Get<Text>("Txt_DeadTime"), static seconds => $"{seconds / SecondsPerMinute:00}:{seconds % SecondsPerMinute:00}");
        leadView = Get<MatchLeadView>("Lead");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Exit").AddClick(OnExitClick);
        CallEveryFrame(ShowDeadTime);
        CallEveryFrame(HandleLeaveKey);
        if (PvpMatch.MyPlayerData is { } me && PvpMatch.EnemyPlayerData is { } other)
        {
            this.ShowPlayer(me, "Text_nameLeft", "PlayerAvatar_left");
            this.ShowPlayer(other, "Text_nameRight", "PlayerAvatar_right");
        }

        UpdateScoreBar();
        UpdateLead();
    }

    /// <summary>Shows how the two scores compare. Called whenever one of them has changed.</summary>
    private protected virtual void UpdateScoreBar() { }

    /// <summary>Plays the effect from its beginning.</summary>
    private protected void PlayEffect(string effect)
    {
        Get(effect).SetActive(false);
        Get(effect).SetActive(true);
    }

    private static void OnExitClick()
    {
        if (PvpMatch.IsOnGaming)
            UIModule.Show<UniversalTipUI>("Pvp_Quit", "QuitTips_Leave", (Action)QuitMatch, "QuitTips_Stay", false, null);
    }

    private static void HandleLeaveKey()
    {
        // Before the match, the same key asks whether to quit the game. If that question is still open, the key closes it.
        if (!VexaSDKManager.Instance.IsIgnoreBackKey || !Input.KeyWentDown(LeaveKey))
            return;
        if (ConfirmTips.IsOpen)
            ConfirmTips.CloseConfirm();
        else if (!EasyFunction.TryCloseView<UniversalTipUI>())
            OnExitClick();
    }

    private static void QuitMatch() => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);

    private void ShowDeadTime()
    {
        if (StageConstData.ShowDead)
            timeText.Show(Math.Max(0, (int)StageConstData.DeadTime));
    }

    private void ShowScore(ref int shown, int score, string text)
    {
        if (!isInstance || score == shown)
            return;
        shown = score;
        Get<Text>(text).Content = Utils_String.FormatWithSeparators(score);
        UpdateScoreBar();
    }

    private void UpdateLead()
    {
        if (!isInstance)
            return;
        var points = ScoreLead;
        leadView.UpdateLead(points);
        var number = Get<Text>("Text_lead");
        var sign = points > 0 ? "+" : "−";
        number.Content = points == 0 ? "" : sign + Utils_String.FormatWithSeparators(Math.Abs(points));
        number.Color = points > 0 ? leadView.AheadColor : leadView.BehindColor;
    }

    private void ShowFireLevel(int level, string text, string effect)
    {
        if (!isInstance || level > StageDataManager.PlayerLevelMax)
            return;
        Get<Text>(text).Content = level == StageDataManager.PlayerLevelMax ? "MAX" : $"{level}";
        PlayEffect(effect);
    }

    private void UpdateDeathMark(float percent, string mark)
    {
        if (isInstance)
            Get(mark).SetActive(percent <= 0);
    }
}
