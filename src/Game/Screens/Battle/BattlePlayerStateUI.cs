namespace Proj_pavik.UI.MainMenu;

/// <summary>The window over a battle. It shows the skills, the lives, the level of the weapon and the wave, and has the button that pauses the battle.</summary>
public sealed partial class BattlePlayerStateUI : BaseUI
{
    private const int FirstEndlessCount = 10001;
    private const int ShieldBuff = 900008;

    // Other windows have sorting orders from 10 on.
    private const int BelowOtherWindows = 9;

    private readonly List<Image> lives = [];
    private FollowPlayerSkill bigSkill = null!;
    private FollowPlayerSkill shieldSkill = null!;
    private Text waveText = null!;
    private SceneObject buffOffer = null!;
    private NumberText score = null!;
    private NumberText deadTime = null!;
    private NumberText gold = null!;
    private LevelGauge level = null!;
    private BattleTips tips = null!;
    private BattleGuide guide = null!;
    private AutoPlayButtons autoPlay = null!;
    private InfinityCounters infinity = null!;
    private int shownLife = -1;
    private bool hasRoomForBoss;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    // Without a ship, a press would use up the skill for nothing.
    private static bool IsShipThere => StageDataManager.RuntimePlayer?.IsDie() == false;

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
    public void MakeRoomForBoss(bool isThere)
    {
        if (!isInstance || isThere == hasRoomForBoss)
            return;
        hasRoomForBoss = isThere;
        var move = gameObject.GetComponent<ClipPlayer>()!;
        var way = move.States[0];
        if (!move.IsPlaying)
            way.Time = isThere ? 0 : way.Length;
        way.Speed = isThere ? 1 : -1;
        move.Play();
    }

    /// <summary>Shows or hides an effect that points the player to a skill.</summary>
    /// <param name="skill">1 for the big skill, 2 for the shield.</param>
    public void RefreshGuide(int skill, bool isShown)
    {
        if (isInstance && skill is 1 or 2)
            (skill == 1 ? bigSkill : shieldSkill).SwitchGuide(isShown);
    }

    /// <summary>Shows the counter for the next offer of buffs above the window with the present offer, as long as that window is open.</summary>
    public void SetBFInfoState(bool isOpen)
    {
        if (isInstance)
            infinity.SetAboveOffer(isOpen);
    }

    /// <summary>Returns the position on the interface that collected items fly to.</summary>
    public Vector3 GetCollectImgPos() => PlaceOf("CollectItem");

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBoxImgPos() => PlaceOf("Eff_GetBox");

    /// <inheritdoc cref="GetCollectImgPos"/>
    public Vector3 GetBFImgPos() => PlaceOf("Img_ShowBF");

    /// <summary>Plays the effect of a box that has arrived.</summary>
    public void ShowBoxEff()
    {
        if (isInstance)
            infinity.ShowBoxEffect();
    }

    // This window stays below BossHPUI, whichever of the two loads first, because the boss's name and health are drawn on the shade of this window.
    protected override int FindSortingOrder() => BelowOtherWindows;

    protected override void InitializeComponent()
    {
        bigSkill = Get<FollowPlayerSkill>("BigSkill");
        shieldSkill = Get<FollowPlayerSkill>("ShieldSkill");
        waveText = Get<Text>("MissionWaveText");
        buffOffer = Get("Img_ShowBF");
        score = new NumberText(Get<Text>("GoldText"), Utils_String.GetFullNumber);
        deadTime = new NumberText(Get<Text>("Txt_DeadTime"), "000");
        gold = new NumberText(Get<Text>("Txt_EnemyKilled"));
        lives.AddRange(Get("LifePart").GetChildrenTransform().Select(static place => place.GetComponent<Image>()).OfType<Image>());
        level = new LevelGauge(this);
        tips = new BattleTips(this);
        guide = new BattleGuide(this);
        autoPlay = new AutoPlayButtons(this);
        infinity = new InfinityCounters(this);
    }

    protected override void Awake()
    {
        Hear(MyGlobalEventType.OnModel_NewWave, OnNewWave);
        Hear(MyGlobalEventType.SetBattleBuffIconShow, SetBuffShow);
        Hear(MyGlobalEventType.RefreshBattleBuffWaveInfo, OnBattleBuffWaveInfo);
        Hear(MyGlobalEventType.ShipInitOver, OnShipInitOver);
        Get<Button>("PauseButton").AddClick(OnPauseClick);
        bigSkill.SetData(OnBigSkillUsed, Constants.CoolDownTime);
        shieldSkill.SetData(OnShieldSkillUsed, Constants.ShieldCoolDownTime);
        buffOffer.SetActive(false);

        Get("Txt_DeadTime").Transform.Parent!.SceneObject.SetActive(StageConstData.ShowDead);
        Get("Txt_EnemyKilled").Transform.Parent!.SceneObject.SetActive(StageConstData.Rules.DropsGold);
        bigSkill.Transform.Parent!.SceneObject.SetActive(StageConstData.ShowSkills);
        OfferShips();
        Get("TopBG").SetActive(!StageConstData.IsMatch);
        EveryFrame(RefreshAll);
        guide.Begin();
    }

    private Vector3 PlaceOf(string part) => isInstance ? Get(part).Transform.Position : Vector3.Zero;

    private void OfferShips()
    {
        var others = StageDataManager.GetLastUseShip();
        var buttons = Get("SwitchShipParent").GetComponentsInChildren<ShipSwitch>(includeInactive: true);
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].SetData(StageConstData.ShipSwitch ? others.ElementAtOrDefault(i) : 0);
        ChooseKeys([bigSkill, .. buttons, shieldSkill]);
    }

    // Gives each button a number on the keyboard. This happens only once, so that a button that is hidden for a while keeps its key.
    private static void ChooseKeys(ReadOnlySpan<Component> fromLeft)
    {
        var digit = 0;
        foreach (var part in fromLeft)
            if (part.SceneObject.ActiveSelf && part.Transform.Parent!.SceneObject.ActiveSelf)
                part.GetComponentInChildren<ButtonKey>(includeInactive: true)?.Choose(++digit);
    }

    private void RefreshAll()
    {
        guide.Place();
        bigSkill.RefreshSkillNum(StageConstData.BigSkill);
        shieldSkill.RefreshSkillNum(StageConstData.ShieldSkill);
        ShowLives(StageConstData.Life);
        level.Refresh();
        score.Show(StageConstData.BattleScore);
        bigSkill.RefreshSkill();
        shieldSkill.RefreshSkill();
        bigSkill.RefreshPos();
        shieldSkill.RefreshPos();
        tips.Refresh();
        if (StageConstData.ShowDead)
            deadTime.Show(Math.Max(0, (int)StageConstData.DeadTime));
        gold.Show(StageConstData.BattleGoldNum);
        autoPlay.Refresh();
    }

    private void ShowLives(int life)
    {
        if (life == shownLife)
            return;
        shownLife = life;
        // Most players have no extra lives, and a row of empty places would make them wonder what is missing.
        Get("LifePart").SetActive(life > 0);
        for (var i = 0; i < lives.Count; i++)
            lives[i].SetSpriteAuto(i < life ? "icon_pavik_1" : "icon_pavik_2");
    }

    // The event also comes once before the first wave, with -1 as its index, and then tells how many waves there will be.
    private void OnNewWave(object?[]? args)
    {
        var wave = Math.Max(0, args.Read<int>(0, MyGlobalEventType.OnModel_NewWave)) + 1;
        waveText.Content = GetWaveText(wave, args.Read<int>(1, MyGlobalEventType.OnModel_NewWave));
    }

    /// <param name="count">The number of waves. From 10001 on, the battle has no last wave.</param>
    internal static string GetWaveText(int wave, int count)
        => count < FirstEndlessCount ? LangText.GetFormat("WaveText2", wave, count) : LangText.GetFormat("WaveText1", wave);

    private void SetBuffShow(object?[]? args)
    {
        var isShown = args.Read<bool>(0, MyGlobalEventType.SetBattleBuffIconShow);
        if (!isShown || (StageConstData.BFStage && Module.GetUI<BattleBuffUI>() is null))
            buffOffer.SetActive(isShown);
    }

    private void OnBattleBuffWaveInfo(object?[]? args) => infinity.Show(args.Read<int>(0, MyGlobalEventType.RefreshBattleBuffWaveInfo));

    private void OnShipInitOver(object?[]? args) => autoPlay.Begin();

    private void OnBigSkillUsed()
    {
        if (!IsShipThere)
            return;
        StageConstData.BigSkill--;
        MsgDispatcher.SendMessage(MyGlobalEventType.Skill_Big);
        Recover(bigSkill);
    }

    private void OnShieldSkillUsed()
    {
        if (!IsShipThere)
            return;
        StageConstData.ShieldSkill--;
        MsgDispatcher.SendMessage(MyGlobalEventType.Skill_Buff, ShieldBuff);
        Recover(shieldSkill);
    }

    private static void Recover(FollowPlayerSkill skill)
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
