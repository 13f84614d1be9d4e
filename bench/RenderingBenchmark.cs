using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>Measures what the desktop program adds to a frame: it draws the same moment of the game into its window again and again.</summary>
internal static class RenderingBenchmark
{
    private const int MissionId = 1001;
    private const int BattleWarmUpFrames = 60 * 30;

    private static Action? drawHome;
    private static Action? drawBattle;

    /// <summary>Measures how the home screen is drawn. The game goes there only once, because that takes longer than all the drawing.</summary>
    public static Action PrepareHome() => drawHome ??= Prepare(static _ => { });

    /// <summary>Measures how a moment in the middle of a battle is drawn. The game goes there only once.</summary>
    public static Action PrepareBattle() => drawBattle ??= Prepare(static game =>
    {
        game.BeginBattle(MissionId);
        for (var i = 0; i < BattleWarmUpFrames; i++)
            game.PlayBattleFrame();
    });

    private static Action Prepare(Action<HeadlessGame> goThere)
    {
        var window = new GameWindow((FrameData.Width / 2, FrameData.Height / 2)) { UsesVerticalSync = false };
        var renderer = new FrameRenderer(window.OpenGL, window.PictureAreaInPixels);
        var frame = new FrameData();
        goThere(new HeadlessGame(shown =>
        {
            renderer.UploadTextures(shown);
            frame = shown;
        }));
        return () =>
        {
            renderer.Draw(frame, window.PictureAreaInPixels);
            window.SwapBuffers();
            window.OpenGL.Finish();
        };
    }
}
