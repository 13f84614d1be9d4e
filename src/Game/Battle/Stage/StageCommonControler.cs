using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Pauses the battle, and slows it down while no finger steers. Every battle scene has this component.</summary>
public sealed class StageCommonControler : Component
{
    private const int TargetFrameRate = 60;
    private const float DefaultTimeScale = 1;
    private const float SlowTimeScale = 0.2f;
    private const float Thousandth = 0.001f;
    private const string PauseKey = "Escape";

    /// <summary>Whether the game slows down while no finger steers.</summary>
    public static bool OpenCheck
    {
        get => Slowdown.IsOn && !StageConstData.AutoBattle;
        set => Slowdown.IsOn = value;
    }

    /// <summary>Whether a finger steers; only up to date while <see cref="OpenCheck"/> is true.</summary>
    public static bool IsTouch => Slowdown.IsTouched;

    /// <summary>How fast the battle runs while nothing slows it down.</summary>
    public static float FullSpeedTimeScale => StageConstData.DoubleSpeed ? Constants.AutoBattleTimeScale * Thousandth : DefaultTimeScale;

    private static SlowdownState Slowdown => PerGame<SlowdownState>.Instance;

    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    // The player can switch this slowdown on in the settings. A match never slows down, because the opponent's game would go on at full speed.
    private static bool IsSlowdownEnabled => !StageConstData.IsPvpMatch && SetDataManager.Instance.GetData("TouchCheck") == 1;

    /// <summary>Slows the game down while no finger steers. Has to be called in every frame in which the player can steer.</summary>
    public static void CheckTouch()
    {
        if (!OpenCheck)
            return;
        var slowdown = Slowdown;
        if (Input.IsMouseDown)
        {
            slowdown.SecondsUntilSlowdown = (float)Constants.SlowDownDelayTime;
            if (!slowdown.IsTouched)
                RunAtFullSpeed((float)Constants.SlowDownRestoreTime);
        }
        else if (slowdown.SecondsUntilSlowdown > 0)
        {
            slowdown.SecondsUntilSlowdown -= Time.Delta;
        }
        else if (slowdown.IsTouched)
        {
            SetTouchedAndTimeScale(false, SlowTimeScale, (float)Constants.SlowDownDropTime);
        }
    }

    /// <summary>Ends any slowdown: the battle runs at full speed until the game slows it down again because no finger steers.</summary>
    /// <param name="duration">Seconds until full speed is reached.</param>
    public static void RunAtFullSpeed(float duration = 0) => SetTouchedAndTimeScale(true, FullSpeedTimeScale, duration);

    /// <param name="duration">Seconds until the new time scale is reached.</param>
    public static void ChangeTimeScale(float target, float duration = 0)
    {
        Slowdown.TimeScaleTween?.Kill();
        Slowdown.TimeScaleTween = null;
        if (duration <= 0)
            StageConstData.TimeScale = target;
        else
            Slowdown.TimeScaleTween = Tween.To(target, duration, static () => StageConstData.TimeScale, static scale => StageConstData.TimeScale = scale)
                .Ease(Easing.Linear).UseUnscaledTime();
    }

    protected override void OnCreated()
    {
        Input.IsMultiTouchOn = false;
        Screen.TargetFrameRate = TargetFrameRate;
        GlobalConstData.BattleSceneCamera = Runtime.Current.Scenes.FindActiveObject("SceneCamera")?.GetComponent<Camera>();
        GlobalConstData.SpriteFog = Runtime.Current.Scenes.FindActiveObject("SpriteFog");
        GlobalConstData.SpriteFog?.SetActive(false);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, OpenTouchCheck);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnPlayer_Die, OnPlayerDie);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Finish, CloseTouchCheck);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Fail, OnDefeat);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Settle, CloseTouchCheck);
        MsgDispatcher.AddEventListener(MyGlobalEventType.PauseBattle, OnGamePause);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Start, OpenTouchCheck);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnPlayer_Die, OnPlayerDie);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Finish, CloseTouchCheck);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Fail, OnDefeat);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Settle, CloseTouchCheck);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.PauseBattle, OnGamePause);
        VexaSDKManager.Instance.IsIgnoreBackKey = false;
    }

    protected override void OnFrame()
    {
        // In a match, the match's own window handles the pause key.
        if (StageConstData.IsPvpMatch || !VexaSDKManager.Instance.IsIgnoreBackKey || !Input.KeyWentDown(PauseKey))
            return;
        // The question whether to leave the game may still be open from before the battle. The key closes it, and the battle is paused behind it.
        if (ConfirmTips.IsOpen)
            ConfirmTips.CloseConfirm();
        else if (!EasyFunction.IsOpenView<PauseUI>())
            TryPauseBattle();
        // If the pause window asks whether to leave the battle, the key only closes this question.
        else if (!EasyFunction.TryCloseView<UniversalTipUI>())
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
    }

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
            TryPauseBattle();
    }

    // A player who looks at another window cannot dodge, so the battle pauses. A match never pauses, because the opponent does not wait.
    private static void TryPauseBattle()
    {
        if (!GlobalConstData.IsPause && !StageConstData.IsPvpMatch && GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
    }

    // The battle begins at full speed, whether a finger steers or not.
    private static void OpenTouchCheck(object?[]? args)
    {
        // Outside battles, the back key asks whether to leave the game. During a battle, it must not.
        VexaSDKManager.Instance.IsIgnoreBackKey = true;
        // While one finger steers, a second one can use skills.
        Input.IsMultiTouchOn = true;
        SwitchTouchCheck(true);
        ChangeTimeScale(FullSpeedTimeScale);
        MsgDispatcher.SendMessage(MyGlobalEventType.ScreenDark, true);
        if (!FerroxBehaviour.GetInstance().HasFocus || ConfirmTips.IsOpen)
            TryPauseBattle();
    }

    private static void CloseTouchCheck(object?[]? args)
    {
        VexaSDKManager.Instance.IsIgnoreBackKey = false;
        Input.IsMultiTouchOn = false;
        SwitchTouchCheck(false);
    }

    // While the ship is destroyed, CheckTouch is not called. So the return to full speed has to begin here.
    private static void OnPlayerDie(object?[]? args)
    {
        if (OpenCheck && !IsTouch)
            RunAtFullSpeed((float)Constants.SlowDownRestoreTime);
    }

    // A player who has lost in a match may wait for its end. Until then, the back key must only leave the match and not the game.
    private static void OnDefeat(object?[]? args)
    {
        if (!StageConstData.IsPvpMatch)
            CloseTouchCheck(args);
    }

    private static void SwitchTouchCheck(bool on)
    {
        Slowdown.IsOn = on && IsSlowdownEnabled;
        Slowdown.IsTouched = !OpenCheck;
        ChangeTimeScale(OpenCheck ? SlowTimeScale : DefaultTimeScale);
        MsgDispatcher.SendMessage(MyGlobalEventType.ScreenDark, IsTouch);
    }

    private static void SetTouchedAndTimeScale(bool isTouched, float scale, float duration)
    {
        Slowdown.IsTouched = isTouched;
        ChangeTimeScale(scale, duration);
        MsgDispatcher.SendMessage(MyGlobalEventType.ScreenDark, isTouched, duration);
    }

    private static void OnGamePause(object?[]? args)
    {
        var isPaused = args.Read<bool>(0, MyGlobalEventType.PauseBattle);
        Slowdown.TimeScaleTween?.Kill();
        Slowdown.TimeScaleTween = null;
        if (!isPaused)
            EasyFunction.TryCloseView<PauseUI>();
        FerroxEntry.PauseGame(isPaused, setTimeScale: true);
        if (!isPaused)
        {
            // After a pause, the player has a moment to touch the screen before the game slows down again.
            Slowdown.SecondsUntilSlowdown = (float)Constants.SlowDownDelayTime;
            RunAtFullSpeed();
        }

        GlobalConstData.IsPause = isPaused;
        Input.IsMultiTouchOn = !isPaused;
        if (isPaused && args.Read<bool>(1, MyGlobalEventType.PauseBattle))
            FerroxEntry.GetModule<UIModule>().ShowOrCallBack<PauseUI>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false));
    }

    private sealed class SlowdownState
    {
        public bool IsOn;
        public bool IsTouched = true;
        public float SecondsUntilSlowdown;
        public Tween? TimeScaleTween;
    }
}
