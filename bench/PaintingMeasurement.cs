using Pavik.Desktop;

namespace Pavik.Bench;

/// <summary>What the desktop program adds to a frame: one moment of a battle painted into its window, again and again.</summary>
internal static class PaintingMeasurement
{
    private const int Mission = 1001;
    private const int FramesBefore = 60 * 30;

    private static Action? painting;

    // Flying there takes longer than all the painting.
    public static Action Prepare() => painting ??= FlyThere();

    private static Action FlyThere()
    {
        var window = new GameWindow((FrameData.Width / 2, FrameData.Height / 2)) { WaitsForDisplay = false };
        var painter = new FramePainter(window.Graphics, window.Pixels);
        var frame = new FrameData();
        var game = new FlownGame(shown =>
        {
            painter.TakeTextures(shown);
            frame = shown;
        });
        game.BeginBattle(Mission);
        for (var i = 0; i < FramesBefore; i++)
            game.Fly();
        return () =>
        {
            painter.Draw(frame, window.Pixels);
            window.Show();
            window.Graphics.Finish();
        };
    }
}
