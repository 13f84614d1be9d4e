using System.Collections;
using Ferrox.Net;
using Ferrox.Procedure;
using Proj_pavik.Procedure;

namespace Proj_pavik;

/// <summary>The boot component: initialises the framework's modules and starts the game.</summary>
public sealed class MineGameMain : GameBoot
{
    private bool isPausedByFocus;

    private static bool IsInMatch => StageConstData.IsPvpMatch && GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.Settle);

    protected override void OnCreated()
    {
        // Begins to prepare the protocol tables in the background; controllers need them to listen to the server's messages.
        NetManager.WarmUp();
        SetUpGame();
        InitialiseModule<VersionMondule>(OnVersionModuleReady);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Matches are never paused: ends a pause that began when the game lost the focus before the match.
        if (isPausedByFocus && IsInMatch)
            NotifyFocusChange(true);
    }

    protected override void NotifyFocusChange(bool hasFocus)
    {
        if (!hasFocus && IsInMatch)
            return;
        isPausedByFocus = !hasFocus;
        NotifyPauseChange(!hasFocus);
    }

    protected override void OnPauseChanged(bool isPaused)
    {
        if (EnterGame && IsInMatch)
            NotifyPauseChange(isPaused);
    }

    protected override void OnQuitting()
    {
        // Tells the opponent that the player leaves the match; otherwise the opponent would wait.
        if (PvpMatchControl.I.IsOnGaming)
            PvpMatchControl.I.SendEscape();
        base.OnQuitting();
    }

    protected override void OnCoreStarted() => StartRoutine(LoadConfig());

    protected override void RegisterGameLogic()
    {
        FerroxEntry.GetModule<ProcedureManager>().Register([new ProcedurePreLoad(), new ProcedureStarGame(), new ProcedureExitGame()]);
        foreach (var controller in LogicControllers.All)
            FerroxEntry.GetModule<MineGameLogicModule>().RegisterLogicCtr(controller, false);
    }

    protected override void StartFirstProcedure()
    {
        FerroxEntry.GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>();
        // If another game ran before this one, its transition has left the screen black.
        if (TransitionAnima.State == TransitionAnimaType.Hide)
            TransitionAnima.I.Show();
    }

    private void OnVersionModuleReady()
    {
        LogStage("VersionMondule初始化完成");
        InitialiseModule<AssetbundleModule>(OnBundlesReady);
    }

    private void OnBundlesReady()
    {
        LogStage("资源模块初始化完成，开始初始化其他次级模块");
        InitialiseModule<ResourcesModule>();
        InitialiseModule<UIModule>();
        StartCoreModules();
    }

    private IEnumerator LoadConfig()
    {
        Log.Info("OpenLoadingUI");
        yield return null;
        LogStage("LoadingUIOpen");
        SDKToolManager.Instance.GameStartNotify_Override();
        ResLoadHelper.LoadAsset("data/config", OnConfigLoaded, []);
    }

    private void OnConfigLoaded(ResourcesInfo? config)
    {
        LogStage("ConfigLoadOver");
        var constants = ConfigMgr.Instance;
        constants.OnLoadFinish = OnConstantsLoaded;
        constants.SetConfigABRes(config);
        constants.Initialize();
    }

    private void OnConstantsLoaded() => InitialiseLogicAndStartGame(initialisesControls: true);
}
