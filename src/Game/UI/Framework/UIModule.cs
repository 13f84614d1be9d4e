namespace Ferrox;

/// <summary>Owns the interface's canvas and its windows.</summary>
public sealed class UIModule : FerroxModule
{
    public override int Priority => ModulePriority.UIModule;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() => IsInitialized = false;

    /// <summary>Closes every open window at once; there are none yet to be opened through this module.</summary>
    public void CloseAllNow() { }
}
