namespace Pavik.Game;

/// <summary>Where the game begins, once the engine runs.</summary>
public static class GameStart
{
    public static void Begin()
    {
        APPInfo.InitializeApp();
        TextColors.Current = PackedAssets.Load<TextColors>("UI/Kit/TextColors");
        NeededContent.OpenScene(GameConst.MineGameMainScene, AppBuildVersion.ShowAppBuildVersion);
    }
}
