namespace Proj_pavik;

/// <summary>Calls its listeners in every frame, when the program gains or loses the focus, and when it is paused.</summary>
public sealed class EngineAgencyManager : SingletonComponent<EngineAgencyManager>
{
    private readonly EngineAgency[] agencies = [new(), new(), new()];

    /// <summary>Adds a listener for <see cref="UME.Update"/>, which comes in every frame.</summary>
    public void AddEvent(UME kind, Action listener) => AddListenerOnce(ref agencies[(int)kind].actions1, listener);

    /// <summary>Adds a listener for <see cref="UME.OnFocus"/> or <see cref="UME.OnPause"/>. It gets true when the focus was gained, or a pause began.</summary>
    public void AddEvent(UME kind, Action<bool> listener) => AddListenerOnce(ref agencies[(int)kind].actions2, listener);

    public void RemoveEvent(UME kind, Action listener) => agencies[(int)kind].actions1 -= listener;

    public void RemoveEvent(UME kind, Action<bool> listener) => agencies[(int)kind].actions2 -= listener;

    protected override void OnFrame() => agencies[(int)UME.Update].actions1?.Invoke();

    protected override void OnFocusChanged(bool hasFocus) => agencies[(int)UME.OnFocus].actions2?.Invoke(hasFocus);

    protected override void OnPauseChanged(bool isPaused) => agencies[(int)UME.OnPause].actions2?.Invoke(isPaused);

    private static void AddListenerOnce<T>(ref T? listeners, T listener) where T : Delegate
    {
        if (listeners?.GetInvocationList().Contains(listener) != true)
            listeners = (T)Delegate.Combine(listeners, listener);
    }
}
