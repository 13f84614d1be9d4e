namespace Proj_pavik.UI.MainMenu;

/// <summary>The two players of a ranked battle, and the rope between them: whoever pulls it over the middle leads.</summary>
public sealed class PvpMatchInfoUI : UIOrderBase, IMatchInfoUI
{
    private const int Segments = 5;
    private const int MostFire = 10;
    private const int Minute = 60;

    // The left end of the rope is always the player's, and longer than it is told to be: with equal scores both ends are.
    private const int Rope = 744;
    private const int SharedRope = 665;
    private const int LeastRope = 80;
    private const int EqualRope = SharedRope / 2;

    private int myScoreShown;
    private int enemyScoreShown;
    private HealthSegments myHealth = null!;
    private HealthSegments enemyHealth = null!;
    private NumberText time = null!;
    private MatchLead lead = null!;

    private static PvpMatchControl Match => PvpMatchControl.I;

    public void UpdateMyScore(int score) => ShowScore(ref myScoreShown, score, "Text_scoreLeft");

    public void UpdateEnemyScore(int score) => ShowScore(ref enemyScoreShown, score, "Text_scoreRight");

    public void UpdateMyShipHp(float percent) => ShowHealth(myHealth, percent, "pavik_eff_pvp_hp1");

    public void UpdateEnemyShipHp(float percent) => ShowHealth(enemyHealth, percent, "pavik_eff_pvp_hp2");

    public void UpdateMyFireLv(int level) => ShowFire(level, "Text_fireLeft", "pavik_eff_pvp_level1");

    public void UpdateEnemyFireLv(int level) => ShowFire(level, "Text_fireRight", "pavik_eff_pvp_level2");

    public void Death_Left(float percent) => ShowDeath(percent, "Img_death_left");

    public void Death_Right(float percent) => ShowDeath(percent, "Img_death_right");

    public void UpdateMyWave(int wave) => ShowWave(wave, "Text_waveLeft");

    public void UpdateEnemyWave(int wave) => ShowWave(wave, "Text_waveRight");

    protected override void InitializeComponent()
    {
        myHealth = FindHealth("Text_hpLeft", "Img_hpl");
        enemyHealth = FindHealth("Text_hpRight", "Img_hpr");
        time = new NumberText(Get<Text>("Txt_DeadTime"), static seconds => $"{seconds / Minute:00}:{seconds % Minute:00}");
        lead = Get<MatchLead>("Lead");
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Exit").AddClick(OnExitClick);
        EveryFrame(ShowDeadTime);
        ShowPlayers();
        UpdateScoreBar();
    }

    private static void OnExitClick()
    {
        if (Match.IsOnGaming)
            Module.Show<UniversalTipUI>("Pvp_Quit", "QuitTips_Leave", (Action)Leave, "QuitTips_Stay", false, null);
    }

    private static void Leave() => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);

    private HealthSegments FindHealth(string words, string segment)
        => new(Get<Text>(words), [.. Enumerable.Range(1, Segments).Select(place => Get<Image>($"{segment}{place}"))]);

    private void ShowPlayers()
    {
        if (Match.MyPlayerData is not { } me || Match.EnemyPlayerData is not { } other)
            return;
        this.ShowPlayer(me, "Text_nameLeft", "PlayerAvatar_left");
        this.ShowPlayer(other, "Text_nameRight", "PlayerAvatar_right");
        UpdateMyWave(1);
        UpdateEnemyWave(1);
    }

    private void ShowDeadTime()
    {
        if (StageConstData.ShowDead)
            time.Show(Math.Max(0, (int)StageConstData.DeadTime));
    }

    private void ShowScore(ref int shown, int score, string text)
    {
        if (!isInstance || score == shown)
            return;
        shown = score;
        Get<Text>(text).Content = Utils_String.GetFullNumber(score);
        UpdateScoreBar();
    }

    private void UpdateScoreBar()
    {
        var (mine, other) = ((long)Math.Max(0, Match.CurScore), (long)Math.Max(0, Match.EnemyScore));
        var width = mine + other == 0 ? EqualRope : Math.Clamp((int)(mine * SharedRope / (mine + other)), LeastRope, SharedRope - 1);
        Get("Img_scoreLeft").RectTransform.Width = width;
        Get("Img_scoreRight").RectTransform.Width = Rope - width;
        Get("pavik_eff_pvp_jindu1").SetActive(mine > other);
        Get("pavik_eff_pvp_jindu2").SetActive(other > mine);
        lead.Show((int)(mine - other));
    }

    private void ShowHealth(HealthSegments health, float percent, string effect)
    {
        if (isInstance && health.Show(percent))
            Play(effect);
    }

    private void ShowFire(int level, string text, string effect)
    {
        if (!isInstance || level > MostFire)
            return;
        Get<Text>(text).Content = level == MostFire ? "MAX" : $"{level}";
        Play(effect);
    }

    private void ShowDeath(float percent, string mark)
    {
        if (isInstance)
            Get(mark).SetActive(percent <= 0);
    }

    private void ShowWave(int wave, string text)
    {
        if (isInstance)
            Get<Text>(text).Content = LangText.GetFormat("WaveText1", wave);
    }

    // Shown anew, it begins anew.
    private void Play(string effect)
    {
        Get(effect).SetActive(false);
        Get(effect).SetActive(true);
    }
}
