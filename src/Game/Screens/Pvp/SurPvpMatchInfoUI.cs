using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows both players during a survival match, with large bars for their health. The player also chooses here how to disturb the opponent.</summary>
public sealed class SurPvpMatchInfoUI : MatchPlayersUI
{
    private const float MillisecondsPerSecond = 1000;
    private const int TimerWidth = 160;

    // The number key for the first interference. The keys before it are for skills and ships.
    private const int FirstInterferenceNumberKey = 5;

    private const float HideUnchosenDelaySeconds = 0.5f;
    private const float NextOfferDelaySeconds = 0.75f;
    private const float TitleSeconds = 1.6f;

    private readonly Queue<List<int>> offerQueue = [];
    private HealthBar myHealthBar = null!;
    private HealthBar enemyHealthBar = null!;
    private EmojiBubble myEmojiBubble = null!;
    private EmojiBubble enemyEmojiBubble = null!;
    private SceneObject offerPanel = null!;
    private IReadOnlyList<SurPvpSkillItem> skillItems = [];
    private float selectDuration;
    private float selectLeft;
    private bool selecting;
    private int latestTitleNumber;

    // Whether the player has already chosen from the present offer. A second choice would be a second attack.
    private bool skillPicked;

    public override void UpdateMyShipHp(float percent) => ShowHealth(myHealthBar, percent);

    public override void UpdateEnemyShipHp(float percent) => ShowHealth(enemyHealthBar, percent);

    public void UpdateMyEmoji(int emoji) => ShowEmoji(myEmojiBubble, emoji);

    public void UpdateEnemyEmoji(int emoji) => ShowEmoji(enemyEmojiBubble, emoji);

    /// <summary>Offers these interferences to the player. While an earlier offer is open, the new one waits.</summary>
    public void ShowSelectSkill(List<int> interferences)
    {
        offerQueue.Enqueue(interferences);
        if (isInstance && !selecting && !skillPicked)
            ShowNextOffer();
    }

    /// <summary>Shows a text about what the opponent has done to the player.</summary>
    /// <param name="isDefence">Whether the player has fended off the attack.</param>
    public void ShowSkillTip(string text, bool isDefence)
    {
        if (isInstance)
            Run(ShowTitle(text, isDefence));
    }

    protected override void InitializeComponent()
    {
        base.InitializeComponent();
        myHealthBar = new HealthBar(Get<Text>("Text_hpLeft"), Get("Img_MyHp").RectTransform);
        enemyHealthBar = new HealthBar(Get<Text>("Text_hpRight"), Get("Img_EnemyHp").RectTransform);
        myEmojiBubble = new EmojiBubble(Get("LeftEmoji"), Get<EmojiItem>("Content_LeftEmoji"));
        enemyEmojiBubble = new EmojiBubble(Get("RightEmoji"), Get<EmojiItem>("Content_RightEmoji"));
        offerPanel = Get("Content_Skill");
        skillItems = offerPanel.GetComponentsInChildren<SurPvpSkillItem>(includeInactive: true);
        selectDuration = ConfigMgr.Instance.constSettingConfig.interfereSelectTime / MillisecondsPerSecond;
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (var (place, item) in skillItems.Index())
            item.SetNumberKey(FirstInterferenceNumberKey + place);
        offerPanel.SetActive(false);
        CallEveryFrame(UpdateOfferTimer);
        if (offerQueue.Count > 0)
            ShowNextOffer();
    }

    private void ShowHealth(HealthBar health, float percent)
    {
        if (isInstance)
            health.Show(percent);
    }

    private void ShowEmoji(EmojiBubble bubble, int emoji)
    {
        if (isInstance)
            Run(bubble.Show(emoji));
    }

    private void ShowNextOffer()
    {
        selecting = offerQueue.TryDequeue(out var interferences);
        offerPanel.SetActive(selecting);
        if (!selecting)
            return;
        Get("Time").SetActive(true);
        foreach (var (place, item) in skillItems.Index())
            item.SetData(interferences!.ElementAtOrDefault(place), ChooseInterference);
        selectLeft = selectDuration;
    }

    private void UpdateOfferTimer()
    {
        if (!selecting)
            return;
        selectLeft -= Time.Delta;
        Get("Img_TimeDown").RectTransform.Width = Math.Max(0, selectLeft) / selectDuration * TimerWidth;
        if (selectLeft <= 0)
            ChooseInterference(skillItems[0].SkillId);
    }

    private void ChooseInterference(int interference)
    {
        if (!selecting || skillPicked)
            return;
        selecting = false;
        skillPicked = true;
        Run(PickSkill(interference));
    }

    private IEnumerator PickSkill(int interference)
    {
        Get("Time").SetActive(false);
        if (InterpereBuffConfigDictionary.Contain(interference) && PvpMatch.IsOnGaming)
            PvpMatch.SendInterpere(interference);
        yield return Wait.Seconds(HideUnchosenDelaySeconds);
        foreach (var item in skillItems)
            item.SceneObject.SetActive(item.SkillId == interference);
        yield return Wait.Seconds(NextOfferDelaySeconds);
        skillPicked = false;
        ShowNextOffer();
    }

    private IEnumerator ShowTitle(string text, bool isDefence)
    {
        var own = ++latestTitleNumber;
        Get<Image>("Img_Kuang").SetSpriteAuto(isDefence ? "pickup_shield" : "pickup_interference");
        Get<Text>("TipSkill").Content = text;
        PlayEffect("SkillTip");
        yield return Wait.Seconds(TitleSeconds);
        // If a later title is shown by now, it stays until its own time is over.
        if (own == latestTitleNumber)
            Get("SkillTip").SetActive(false);
    }
}
