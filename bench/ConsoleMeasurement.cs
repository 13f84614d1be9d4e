/*
 * Times single frames of a scene that holds the debugger component, which is added and run once
 * under the developer flag before that is switched off.
 */
using CommonGameModule.Debugger;
using VexaSDK;

namespace Pavik.Bench;

internal static class ConsoleMeasurement
{
    public static Action PrepareIcon()
    {
        DesktopBridge.IsForDevelopers = true;
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1 });
        new SceneObject("DebuggerSystem").AddComponent<DebuggerSystem>();
        runtime.RunFrame([]);
        DesktopBridge.IsForDevelopers = false;
        return () => runtime.RunFrame([]);
    }
}
