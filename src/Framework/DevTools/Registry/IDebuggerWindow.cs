namespace Ferrox;

/// <summary>A window of the debug console.</summary>
public interface IDebuggerWindow
{
    /// <summary>Called once, right after the window was registered, with the arguments of the registration.</summary>
    void Initialize(object[] args);

    /// <summary>Called when the window has been removed from the console.</summary>
    void Shutdown();

    void OnEnter();

    void OnLeave();

    /// <summary>Called in each frame while the window is selected, with the frame's time in scaled and in real seconds.</summary>
    void OnUpdate(float elapsed, float realElapsed);

    void OnDraw();
}
