/*
 * Passes through the boot steps with as little as possible: InitConfig leads to InitConfig_newRes,
 * which reports the end through InitConfigOver, and StartGame just sets a flag.
 */
namespace Pavik.Game.Tests;

/// <summary>An empty game, to test the boot component, which can start any game.</summary>
internal sealed class EmptyGame : IGameStart
{
    public static void Boot()
    {
        TestUi.AddCanvas();
        var main = new SceneObject("boot");
        // Kept inactive until both components are there and AppName is set, so that booting
        // doesn't begin half prepared.
        main.SetActive(false);
        main.AddComponent<EmptyGame>();
        main.AddComponent<GameStartEntry>().AppName = BundleManifest.BundleName;
        main.SetActive(true);
    }

    public override void InitPatchManager() => LoadingUIShow();

    public override void InitConfig(ResourcesInfo? config)
    {
        ConfigRead.configRes = config;
        InitConfig_newRes();
    }

    public override void InitConfig_newRes()
    {
        ConfigRead.IsUserEngineJson = true;
        InitConfigOver();
    }

    public override void StartGame() => GameBoot.EnterGame = true;
}
