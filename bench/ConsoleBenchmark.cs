/*
 * Measures a frame with the debugger component in the scene; developer mode is on only while the
 * component is added and runs its first frame.
 */
using CommonGameModule.Debugger;
using VexaSDK;

namespace Pavik.Bench;

internal static class ConsoleBenchmark
{
    public static Action PrepareConsoleIcon()
    {
        DesktopBridge.IsDeveloperMode = true;
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        runtime.RunFrame([]);
        DesktopBridge.IsDeveloperMode = false;
        return () => runtime.RunFrame([]);
    }
}
