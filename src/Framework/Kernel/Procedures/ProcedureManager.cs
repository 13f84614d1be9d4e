/*
 * Runs the game's procedures as the states of one state machine, to which the queries and start
 * methods forward. Register has to come first, because it creates the machine through FsmManager
 * from the given procedures; StartProcedure then enters the first one. Update is empty, so this
 * module does not advance the machine itself.
 */
namespace Ferrox.Procedure;

/// <inheritdoc cref="IProcedureManager"/>
public sealed class ProcedureManager : FerroxModule, IProcedureManager
{
    private IFsm<IProcedureManager>? procedureFsm;

    public override int Priority => ModulePriority.ProcedurePriority;

    /// <summary>
    /// The cast holds because Register accepts only ProcedureBase states; null passes through.
    /// </summary>
    public ProcedureBase? CurrentProcedure => (ProcedureBase?)RequiredFsm.CurrentState;

    public float CurrentProcedureTime => RequiredFsm.CurrentStateTime;

    /// <summary>
    /// Throws before Register, and again after Shutdown.
    /// </summary>
    private IFsm<IProcedureManager> RequiredFsm => procedureFsm ?? throw new FerroxException("You must initialize procedure first.");

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        // At the end of a game FsmManager is shut down before this module and has already destroyed the procedures' state machine.
        FerroxEntry.HaveModule<FsmManager>()?.DestroyFsm<IProcedureManager>();
        // Cleared even if FsmManager is already gone, so later calls throw instead of reaching a
        // destroyed machine.
        procedureFsm = null;
        IsInitialized = false;
    }

    /// <summary>To be called once, with all procedures of the game.</summary>
    public void Register(List<ProcedureBase> procedures)
        => procedureFsm = FerroxEntry.GetModule<FsmManager>().CreateFsm<IProcedureManager>(this, [.. procedures]);

    public void StartProcedure<T>() where T : ProcedureBase => RequiredFsm.Start<T>();

    public void StartProcedure(Type procedureType) => RequiredFsm.Start(procedureType);

    public bool HasProcedure<T>() where T : ProcedureBase => RequiredFsm.HasState<T>();

    public bool HasProcedure(Type procedureType) => RequiredFsm.HasState(procedureType);

    public ProcedureBase? GetProcedure<T>() where T : ProcedureBase => RequiredFsm.GetState<T>();

    public ProcedureBase? GetProcedure(Type procedureType) => (ProcedureBase?)RequiredFsm.GetState(procedureType);
}
