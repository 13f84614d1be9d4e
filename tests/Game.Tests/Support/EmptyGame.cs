namespace Pavik.Game.Tests;

/// <summary>A game that has nothing of its own, for the boot component that serves all games.</summary>
internal sealed class EmptyGame : IGameStart
{
    public static void Boot()
    {
        TestInterface.AddCanvas();
        var main = new SceneObject("boot");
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
