using System.Collections;
using Ferrox.Net;
using Ferrox.Procedure;
using Proj_pavik.Procedure;

namespace Proj_pavik;

/// <summary>Boots this game.</summary>
public sealed class MineGameMain : GameBoot
{
    private bool isPausedByFocus;

    private static bool IsInMatch => StageConstData.IsMatch && GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.Settle);

    protected override void OnCreated()
    {
        // Controllers that hear the server go by it.
        NetManager.Prepare();
        Open();
        Initialise<VersionMondule>(OnVersionModuleReady);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // A match waits for nobody: whoever looked away before it began is not paused in it.
        if (isPausedByFocus && IsInMatch)
            TellFocus(true);
    }

    protected override void TellFocus(bool hasFocus)
    {
        if (!hasFocus && IsInMatch)
            return;
        isPausedByFocus = !hasFocus;
        TellPause(!hasFocus);
    }

    protected override void OnPauseChanged(bool isPaused)
    {
        if (EnterGame && IsInMatch)
            TellPause(isPaused);
    }

    protected override void OnQuitting()
    {
        // The opponent would wait for a player who does not come back.
        if (PvpMatchControl.I.IsOnGaming)
            PvpMatchControl.I.SendEscape();
        base.OnQuitting();
    }

    protected override void OnCoreStarted() => StartRoutine(OpenLoading());

    protected override void RegisterLogic()
    {
        FerroxEntry.GetModule<ProcedureManager>().Register([new ProcedurePreLoad(), new ProcedureStarGame(), new ProcedureExitGame()]);
        foreach (var controller in LogicControllers.All)
            FerroxEntry.GetModule<MineGameLogicModule>().RegisterLogicCtr(controller, false);
    }

    protected override void StartFlow()
    {
        FerroxEntry.GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>();
        // Whoever came from another game has seen the screen go black.
        if (TransitionAnima.State == TransitionAnimaType.Hide)
            TransitionAnima.I.Show();
    }

    private void OnVersionModuleReady()
    {
        LogStage("VersionMondule初始化完成");
        Initialise<AssetbundleModule>(OnBundlesReady);
    }

    private void OnBundlesReady()
    {
        LogStage("资源模块初始化完成，开始初始化其他次级模块");
        Initialise<ResourcesModule>();
        Initialise<UIModule>();
        StartCore();
    }

    private IEnumerator OpenLoading()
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
        constants.OnLoadFinish = EnterGameLogic;
        constants.SetConfigABRes(config);
        constants.Initialize();
    }

    private void EnterGameLogic() => StartLogic(initialisesControls: true);
}
