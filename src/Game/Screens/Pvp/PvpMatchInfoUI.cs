namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows both players during a ranked match. The two ends of a rope stand for their scores: the player with the longer end leads.</summary>
public sealed class PvpMatchInfoUI : MatchPlayersUI
{
    private const int SegmentCount = 5;

    // The left end is the player's. Its picture is 80 longer than the width set here, so with equal scores both ends are 412 long.
    private const int TotalScoreBarWidth = 744;
    private const int MaxScoreBarWidth = 665;
    private const int MinScoreBarWidth = 80;
    private const int TiedScoreBarWidth = MaxScoreBarWidth / 2;

    private SegmentedHealthBar myHealthBar = null!;
    private SegmentedHealthBar enemyHealthBar = null!;

    public override void UpdateMyShipHp(float percent) => ShowHealth(myHealthBar, percent, "pavik_eff_pvp_hp1");

    public override void UpdateEnemyShipHp(float percent) => ShowHealth(enemyHealthBar, percent, "pavik_eff_pvp_hp2");

    public void UpdateMyWave(int wave) => ShowWave(wave, "Text_waveLeft");

    public void UpdateEnemyWave(int wave) => ShowWave(wave, "Text_waveRight");

    protected override void InitializeComponent()
    {
        base.InitializeComponent();
        myHealthBar = CreateHealthBar("Text_hpLeft", "Img_hpl");
        enemyHealthBar = CreateHealthBar("Text_hpRight", "Img_hpr");
    }

    protected override void Awake()
    {
        base.Awake();
        UpdateMyWave(1);
        UpdateEnemyWave(1);
    }

    private protected override void UpdateScoreBar()
    {
        var (mine, other) = ((long)Math.Max(0, PvpMatch.CurScore), (long)Math.Max(0, PvpMatch.EnemyScore));
        var width = mine + other == 0 ? TiedScoreBarWidth : Math.Clamp((int)(mine * MaxScoreBarWidth / (mine + other)), MinScoreBarWidth, MaxScoreBarWidth - 1);
        Get("Img_scoreLeft").RectTransform.Width = width;
        Get("Img_scoreRight").RectTransform.Width = TotalScoreBarWidth - width;
        Get("pavik_eff_pvp_jindu1").SetActive(mine > other);
        Get("pavik_eff_pvp_jindu2").SetActive(other > mine);
    }

    private SegmentedHealthBar CreateHealthBar(string words, string segment)
        => new(Get<Text>(words), [.. Enumerable.Range(1, SegmentCount).Select(place => Get<Image>($"{segment}{place}"))]);

    private void ShowHealth(SegmentedHealthBar health, float percent, string effect)
    {
        if (isInstance && health.Show(percent))
            PlayEffect(effect);
    }

    private void ShowWave(int wave, string text)
    {
        if (isInstance)
            Get<Text>(text).Content = LangText.GetFormat("WaveText1", wave);
    }
}
