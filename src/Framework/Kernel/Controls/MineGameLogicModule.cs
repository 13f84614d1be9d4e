namespace Ferrox;

/// <summary>Updates the game's logic controls in the order of their registration. A control that throws is logged and does not stop the others.</summary>
public sealed class MineGameLogicModule : FerroxModule
{
    private readonly List<IControl> controls = [];

    public override int Priority => ModulePriority.GameModuleLogicModule;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed)
    {
        // Not a foreach, because a control may register another one while it is updated.
        for (var i = 0; i < controls.Count; i++)
            UpdateControl(controls[i], elapsed, realElapsed);
    }

    public override void Shutdown()
    {
        DataManagerPool.Instance.OnRelease();
        foreach (var control in controls.ToArray())
            CallSafely(control.OnDispose);
        controls.Clear();
        IsInitialized = false;
    }

    /// <summary>Adds a control. If it was already added, the call is ignored.</summary>
    public void RegisterLogicCtr(IControl control, bool initialiseNow)
    {
        if (controls.Contains(control))
        {
            Log.Warning($"逻辑控制类[{control.GetType().Name}]已经被注册");
            return;
        }

        controls.Add(control);
        if (initialiseNow)
            CallSafely(control.OnInit);
    }

    /// <summary>Creates the data managers and initialises all controls. If isFull is false, it does neither.</summary>
    public void InitCtrl(bool isFull)
    {
        DataManagerPool.Instance.AutoRegister = isFull;
        DataManagerPool.Instance.OnInit();
        if (!isFull)
        {
            CLog.Log("框架急速模式启动");
            return;
        }

        foreach (var control in controls.ToArray())
            CallSafely(control.OnInit);
    }

    private static void UpdateControl(IControl control, float elapsed, float realElapsed)
    {
        try
        {
            control.Updata(elapsed, realElapsed);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{control.GetType().Name}.{nameof(IControl.Updata)}");
        }
    }

    private static void CallSafely(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.GetClassName(step)}.{step.Method.Name}");
        }
    }
}
