/*
 * Takes a place in the module life cycle: Init calls FinishInit, Shutdown clears IsInitialized,
 * and Start and Update do nothing.
 */
namespace Ferrox;

/// <summary>Shows effects on the interface.</summary>
public sealed class EffectModule : FerroxModule
{
    public override int Priority => ModulePriority.EffectModule;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() => IsInitialized = false;
}
