namespace Pavik.Game;

/// <summary>Starts the game once the engine is running.</summary>
public static class GameStart
{
    public static void Begin()
    {
        APPInfo.InitializeApp();
        TextColors.Current = PackedAssets.Load<TextColors>("UI/Kit/TextColors");
        RequiredContent.OpenSceneOrExit(GameConst.MineGameMainScene, AppBuildVersion.ShowAppBuildVersion);
    }
}
