namespace Proj_pavik;

/// <summary>Tells listeners of every frame, and of the program's focus and pause.</summary>
public sealed class EngineAgencyManager : SingletonComponent<EngineAgencyManager>
{
    private readonly EngineAgency[] agencies = [new(), new(), new()];

    /// <summary>For <see cref="UME.Update"/>.</summary>
    public void AddEvent(UME kind, Action listener) => Add(ref agencies[(int)kind].actions1, listener);

    /// <summary>For <see cref="UME.OnFocus"/> (true when it was gained) and <see cref="UME.OnPause"/> (true when it began).</summary>
    public void AddEvent(UME kind, Action<bool> listener) => Add(ref agencies[(int)kind].actions2, listener);

    public void RemoveEvent(UME kind, Action listener) => agencies[(int)kind].actions1 -= listener;

    public void RemoveEvent(UME kind, Action<bool> listener) => agencies[(int)kind].actions2 -= listener;

    protected override void OnFrame() => agencies[(int)UME.Update].actions1?.Invoke();

    protected override void OnFocusChanged(bool hasFocus) => agencies[(int)UME.OnFocus].actions2?.Invoke(hasFocus);

    protected override void OnPauseChanged(bool isPaused) => agencies[(int)UME.OnPause].actions2?.Invoke(isPaused);

    private static void Add<T>(ref T? listeners, T listener) where T : Delegate
    {
        if (listeners?.GetInvocationList().Contains(listener) != true)
            listeners = (T)Delegate.Combine(listeners, listener);
    }
}
