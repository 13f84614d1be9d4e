using Ferrox.Procedure;
using Proj_pavik.Procedure;

namespace Proj_pavik;

/// <summary>How this game starts: its content ships with it, so that it can read its configuration at once.</summary>
public sealed class PavikStart : IGameStart
{
    public override void InitPatchManager() => LoadingUIShow();

    public override void InitConfig(ResourcesInfo? config)
    {
        ConfigRead.configRes = config;
        InitConfig_newRes();
    }

    public override void InitConfig_newRes()
    {
        ConfigRead.IsUserEngineJson = true;
        InitConfigOver();
    }

    public override void RegisterProcedure()
        => FerroxEntry.GetModule<ProcedureManager>().Register([new ProcedurePreLoad(), new ProcedureStarGame(), new ProcedureExitGame()]);

    public override void StartGame()
    {
        FerroxEntry.GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>();
        // Whoever came from another game has seen the screen go black.
        if (TransitionAnima.State == TransitionAnimaType.Hide)
            TransitionAnima.I.Show();
    }
}
