namespace Proj_pavik.UI.MainMenu;

/// <summary>The buttons in battle that let the ship fly by itself, and make the battle faster while it does.</summary>
internal sealed class AutoPlayButtons
{
    private const float SecondsPerMillisecond = 0.001f;

    private readonly SceneObject buttonGroup;
    private readonly AutopilotTooltip autopilotTooltip;
    private readonly ShowOrHide autoPlayAvailabilityView;
    private readonly Image autoPlayIcon;
    private readonly Image speedIcon;
    private readonly SceneObject speedButton;
    private readonly SceneObject speedBackground;
    private readonly ButtonCooldown autoPlayCooldown;
    private readonly ButtonCooldown speedCooldown;
    private readonly bool canAutoPlay;
    private bool isEnabledForBattle;
    private bool? displayedAutoPlayState;
    private bool? displayedSpeedUpState;

    public AutoPlayButtons(UIObject window)
    {
        buttonGroup = window.Get("AutoBattle");
        autopilotTooltip = new AutopilotTooltip(window);
        autoPlayAvailabilityView = window.Get<ShowOrHide>("Btn_AutoPlay");
        autoPlayIcon = window.Get<Image>("Txt_AutoPlay");
        speedIcon = window.Get<Image>("Txt_TimeSpeed");
        speedButton = window.Get("Btn_TimeSpeed");
        speedBackground = window.Get("Img_Di");
        autoPlayCooldown = new ButtonCooldown(window.Get<Image>("Img_AutoPlayCD"));
        speedCooldown = new ButtonCooldown(window.Get<Image>("Img_SpeedCD"));
        window.Get<Button>("Btn_AutoPlay").AddClick(OnAutoPlayClick);
        window.Get<Button>("Btn_TimeSpeed").AddClick(ToggleSpeedUp);

        var isUnlocked = PlayDataManager.Instance.IsAutopilotUnlocked();
        var wanted = StageConstData.C_Stage is { } stage && MissionDictionary.Contain(stage.id) ? MissionDictionary.GetParam(stage.id)!.Recpower : 0;
        canAutoPlay = isUnlocked && PlayerPropertiesManager.Instance.GetTotalRank() >= wanted;
        window.Get("Txt_APTip").SetActive(isUnlocked);
        window.Get<Text>("Txt_APTip").Content = LangText.GetText(canAutoPlay ? "zidongzhandou" : "noenoughpower");
        window.Get("Txt_APUnlock").SetActive(!isUnlocked);
        // Winning a certain harder mission unlocks the autopilot sooner. The text names that mission only if the player can already play harder missions.
        var opens = HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: false) ? Constants.AutoBattleUnlockSooner : Constants.AutoBattleUnlock;
        window.Get<Text>("Txt_APUnlock").Content = $"{LangText.GetText("zidongzhandou")}\n{PlayDataManager.GetRequirementText(opens)}";
        // The text about the lock is longer and would cover the first enemies, so it only appears after a press.
        window.Get("AutoBattleHint").SetActive(isUnlocked);
        buttonGroup.SetActive(false);
    }

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Makes the buttons usable, and switches the autopilot on if the player has chosen that; to be called once the player's ship is there.</summary>
    public void EnableAndRestoreAutoPlay()
    {
        var next = NewInfinityControl.I;
        if (StageConstData.OpenAutoBattle && (next.AutoMissionBattle || (!StageConstData.Rules.IsCampaign && next.AutoBattleNext)))
            ToggleAutoPlay();
        // AutoBattleNext is only meant for the battle that begins now.
        next.AutoBattleNext = false;
        isEnabledForBattle = true;
    }

    /// <summary>Updates the buttons; to be called every frame.</summary>
    public void Refresh()
    {
        if (!isEnabledForBattle)
            return;
        buttonGroup.SetActive(StageConstData.OpenAutoBattle);
        if (!StageConstData.OpenAutoBattle)
            return;
        ShowStates();
        autopilotTooltip.ShowIfDragging();
        autoPlayCooldown.Refresh();
        speedCooldown.Refresh();
    }

    private void ShowStates()
    {
        var plays = StageConstData.AutoBattle;
        if (plays != displayedAutoPlayState)
        {
            if (displayedAutoPlayState == true)
                autopilotTooltip.Dismiss();
            displayedAutoPlayState = plays;
            autoPlayAvailabilityView.SetState(canAutoPlay);
            autoPlayIcon.SetSpriteAuto(LangImage.GetImageName(plays ? "icon_zdjs_gb" : "icon_zdjs_kq"));
            speedButton.SetActive(plays);
            speedBackground.SetActive(plays);
        }

        var isFast = StageConstData.DoubleSpeed;
        if (isFast != displayedSpeedUpState)
        {
            displayedSpeedUpState = isFast;
            speedIcon.SetSpriteAuto(isFast ? "icon_zdjs_jiasu01" : "icon_zdjs_jiasu02");
        }
    }

    private void OnAutoPlayClick()
    {
        if (canAutoPlay)
        {
            ToggleAutoPlay();
            return;
        }

        autopilotTooltip.Show();
    }

    private void ToggleAutoPlay()
    {
        if (!canAutoPlay || !autoPlayCooldown.TryBegin())
            return;
        StageConstData.AutoBattle = !StageConstData.AutoBattle;
        if (StageConstData.AutoBattle)
            StageConstData.SpeedUpOn = true;
        StageCommonControler.RunAtFullSpeed();
        if (StageDataManager.RuntimePlayer is { } ship)
            ship.TriggerListener(StageConstData.AutoBattle ? EventEnum.AutoBattle : EventEnum.StopAutoBattle, ship);
    }

    private void ToggleSpeedUp()
    {
        if (!speedCooldown.TryBegin())
            return;
        StageConstData.SpeedUpOn = !StageConstData.DoubleSpeed;
        StageCommonControler.RunAtFullSpeed();
    }

    /// <summary>The short time after a press in which a button ignores further presses.</summary>
    private sealed class ButtonCooldown(Image cover)
    {
        private float secondsLeft;

        private static float DurationSeconds => Constants.AutoBattleCD * SecondsPerMillisecond;

        public bool TryBegin()
        {
            if (secondsLeft > 0)
                return false;
            secondsLeft = DurationSeconds;
            return true;
        }

        public void Refresh()
        {
            secondsLeft = Math.Max(0, secondsLeft - Time.Delta);
            cover.FillAmount = secondsLeft > 0 ? secondsLeft / DurationSeconds : 0;
        }
    }
}
