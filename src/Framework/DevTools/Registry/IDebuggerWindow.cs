namespace Ferrox;

/// <summary>A window of the debug console.</summary>
public interface IDebuggerWindow
{
    /// <summary>Once, right after it was registered, with what the registration brought along.</summary>
    void Initialize(object[] args);

    /// <summary>It was taken out of the console.</summary>
    void Shutdown();

    void OnEnter();

    void OnLeave();

    /// <summary>Every frame while it is selected; seconds, scaled and unscaled.</summary>
    void OnUpdate(float elapsed, float realElapsed);

    void OnDraw();
}
