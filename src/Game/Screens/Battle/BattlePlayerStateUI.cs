namespace Proj_pavik.UI.MainMenu;

/// <summary>The window over a battle, with the skills, the lives, the weapon level, the number of the wave, and the button that pauses the battle.</summary>
public sealed partial class BattlePlayerStateUI : BaseUI
{
    private const int MinEndlessWaveCount = 10001;
    private const int ShieldBuffId = 900008;

    // Other windows have sorting orders from 10 on.
    private const int SortingOrderBelowWindows = 9;

    private readonly List<Image> lifeIcons = [];
    private FollowPlayerSkill bigSkillButton = null!;
    private FollowPlayerSkill shieldSkillButton = null!;
    private Text waveText = null!;
    private SceneObject buffOfferView = null!;
    private NumberText scoreText = null!;
    private NumberText remainingTimeText = null!;
    private NumberText goldText = null!;
    private WeaponLevelGauge weaponLevelGauge = null!;
    private BattleObjectivesView objectivesView = null!;
    private SteeringTutorial steeringTutorial = null!;
    private AutoPlayButtons autoPlayButtons = null!;
    private InfinityCountersView infinityCountersView = null!;
    private int displayedLives = -1;
    private bool hasRoomForBossBar;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    // Without a ship, a press would use up the skill for nothing.
    private static bool IsShipAlive => StageDataManager.RuntimePlayer?.IsDie() == false;

    /// <summary>Shows or hides the buttons for the skills and for changing ships.</summary>
    public void SetUIShow(bool isShown)
    {
        if (!isInstance)
            return;
        Get("Skills").SetActive(isShown);
        Get("BottomBG").SetActive(isShown);
        Get("SwitchShipParent").SetActive(isShown);
    }

    /// <summary>Moves the goals and the number of the wave away to make room for the name and the health of a boss, or moves them back.</summary>
    public void SetRoomForBossBar(bool isThere)
    {
        if (!isInstance || isThere == hasRoomForBossBar)
            return;
        hasRoomForBossBar = isThere;
        var move = gameObject.GetComponent<ClipPlayer>()!;
        var way = move.States[0];
        if (!move.IsPlaying)
            way.Time = isThere ? 0 : way.Length;
        way.Speed = isThere ? 1 : -1;
        move.Play();
    }

    /// <summary>Shows or hides an effect that points the player to a skill.</summary>
    /// <param name="skill">1 for the salvo, 2 for the shield.</param>
    public void RefreshGuide(int skill, bool isShown)
    {
        if (isInstance && skill is 1 or 2)
            (skill == 1 ? bigSkillButton : shieldSkillButton).SwitchGuide(isShown);
    }

    /// <summary>Shows the counter for the next offer of buffs above the window with the present offer, as long as that window is open.</summary>
    public void SetBFInfoState(bool isOpen)
    {
        if (isInstance)
            infinityCountersView.SetDrawnAboveOffer(isOpen);
    }

    /// <summary>Returns the position on the interface that collected items fly to.</summary>
    public Vector3 GetCollectImgPos() => GetPartPosition("CollectItem");

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBoxImgPos() => GetPartPosition("Eff_GetBox");

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBFImgPos() => GetPartPosition("Img_ShowBF");

    /// <summary>Plays the effect of a box that has arrived.</summary>
    public void ShowBoxEff()
    {
        if (isInstance)
            infinityCountersView.ShowBoxEffect();
    }

    // This window stays below BossHPUI, whichever of the two loads first, because the boss's name and health are drawn on the shade of this window.
    protected override int FindSortingOrder() => SortingOrderBelowWindows;

    protected override void InitializeComponent()
    {
        bigSkillButton = Get<FollowPlayerSkill>("BigSkill");
        shieldSkillButton = Get<FollowPlayerSkill>("ShieldSkill");
        waveText = Get<Text>("MissionWaveText");
        buffOfferView = Get("Img_ShowBF");
        scoreText = new NumberText(Get<Text>("GoldText"), Utils_String.FormatWithSeparators);
        remainingTimeText = new NumberText(Get<Text>("Txt_DeadTime"), "000");
        goldText = new NumberText(Get<Text>("Txt_EnemyKilled"));
        lifeIcons.AddRange(Get("LifePart").GetChildrenTransform().Select(static place => place.GetComponent<Image>()).OfType<Image>());
        weaponLevelGauge = new WeaponLevelGauge(this);
        objectivesView = new BattleObjectivesView(this);
        steeringTutorial = new SteeringTutorial(this);
        autoPlayButtons = new AutoPlayButtons(this);
        infinityCountersView = new InfinityCountersView(this);
    }

    protected override void Awake()
    {
        Listen(MyGlobalEventType.OnModel_NewWave, OnNewWave);
        Listen(MyGlobalEventType.SetBattleBuffIconShow, SetBuffShow);
        Listen(MyGlobalEventType.RefreshBattleBuffWaveInfo, OnBattleBuffWaveInfo);
        Listen(MyGlobalEventType.ShipInitOver, OnShipInitOver);
        Get<Button>("PauseButton").AddClick(OnPauseClick);
        bigSkillButton.SetData(OnBigSkillUsed, Constants.CoolDownTime);
        shieldSkillButton.SetData(OnShieldSkillUsed, Constants.ShieldCoolDownTime);
        buffOfferView.SetActive(false);

        Get("Txt_DeadTime").Transform.Parent!.SceneObject.SetActive(StageConstData.ShowDead);
        Get("Txt_EnemyKilled").Transform.Parent!.SceneObject.SetActive(StageConstData.Rules.EnemiesDropGold);
        bigSkillButton.Transform.Parent!.SceneObject.SetActive(StageConstData.ShowSkills);
        SetUpShipSwitches();
        Get("TopBG").SetActive(!StageConstData.IsPvpMatch);
        CallEveryFrame(RefreshAll);
        steeringTutorial.Start();
    }

    private Vector3 GetPartPosition(string part) => isInstance ? Get(part).Transform.Position : Vector3.Zero;

    private void SetUpShipSwitches()
    {
        var others = StageDataManager.GetLastUseShip();
        var buttons = Get("SwitchShipParent").GetComponentsInChildren<ShipSwitch>(includeInactive: true);
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].SetData(StageConstData.ShipSwitch ? others.ElementAtOrDefault(i) : 0);
        AssignNumberKeys([bigSkillButton, .. buttons, shieldSkillButton]);
    }

    // Gives each button a number on the keyboard. This happens only once, so that a button that is hidden for a while keeps its key.
    private static void AssignNumberKeys(ReadOnlySpan<Component> fromLeft)
    {
        var digit = 0;
        foreach (var part in fromLeft)
            if (part.SceneObject.ActiveSelf && part.Transform.Parent!.SceneObject.ActiveSelf)
                part.GetComponentInChildren<ButtonHotkey>(includeInactive: true)?.SetDigit(++digit);
    }

    private void RefreshAll()
    {
        steeringTutorial.Refresh();
        bigSkillButton.RefreshSkillNum(StageConstData.BigSkill);
        shieldSkillButton.RefreshSkillNum(StageConstData.ShieldSkill);
        ShowLives(StageConstData.Life);
        weaponLevelGauge.Refresh();
        scoreText.Show(StageConstData.BattleScore);
        bigSkillButton.RefreshSkill();
        shieldSkillButton.RefreshSkill();
        bigSkillButton.RefreshPos();
        shieldSkillButton.RefreshPos();
        objectivesView.Refresh();
        if (StageConstData.ShowDead)
            remainingTimeText.Show(Math.Max(0, (int)StageConstData.DeadTime));
        goldText.Show(StageConstData.BattleGoldNum);
        autoPlayButtons.Refresh();
    }

    private void ShowLives(int life)
    {
        if (life == displayedLives)
            return;
        displayedLives = life;
        // Most players have no extra lives, and a row of empty places would make them wonder what is missing.
        Get("LifePart").SetActive(life > 0);
        for (var i = 0; i < lifeIcons.Count; i++)
            lifeIcons[i].SetSpriteAuto(i < life ? "icon_pavik_1" : "icon_pavik_2");
    }

    // The event also comes once before the first wave, with -1 as its index, and then tells how many waves there will be.
    private void OnNewWave(object?[]? args)
    {
        var wave = Math.Max(0, args.Read<int>(0, MyGlobalEventType.OnModel_NewWave)) + 1;
        waveText.Content = GetWaveText(wave, args.Read<int>(1, MyGlobalEventType.OnModel_NewWave));
    }

    /// <param name="count">The number of waves. From 10001 on, the battle has no last wave.</param>
    internal static string GetWaveText(int wave, int count)
        => count < MinEndlessWaveCount ? LangText.GetFormat("WaveText2", wave, count) : LangText.GetFormat("WaveText1", wave);

    private void SetBuffShow(object?[]? args)
    {
        var isShown = args.Read<bool>(0, MyGlobalEventType.SetBattleBuffIconShow);
        if (!isShown || (StageConstData.BFStage && UIModule.GetUI<BattleBuffUI>() is null))
            buffOfferView.SetActive(isShown);
    }

    private void OnBattleBuffWaveInfo(object?[]? args) => infinityCountersView.Refresh(args.Read<int>(0, MyGlobalEventType.RefreshBattleBuffWaveInfo));

    private void OnShipInitOver(object?[]? args) => autoPlayButtons.EnableAndRestoreAutoPlay();

    private void OnBigSkillUsed()
    {
        if (!IsShipAlive)
            return;
        StageConstData.BigSkill--;
        MsgDispatcher.SendMessage(MyGlobalEventType.Skill_Big);
        StartSkillCooldown(bigSkillButton);
    }

    private void OnShieldSkillUsed()
    {
        if (!IsShipAlive)
            return;
        StageConstData.ShieldSkill--;
        MsgDispatcher.SendMessage(MyGlobalEventType.Skill_Buff, ShieldBuffId);
        StartSkillCooldown(shieldSkillButton);
    }

    private static void StartSkillCooldown(FollowPlayerSkill skill)
    {
        skill.FPSkill_Btn?.IsInteractable = false;
        skill.ResetCD();
        skill.SwitchGuide(false);
    }

    private static void OnPauseClick()
    {
        if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
    }
}
