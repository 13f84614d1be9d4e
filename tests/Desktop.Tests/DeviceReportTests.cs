/*
 * Hands a window and the runtime's device to DeviceReport.Begin and has the device look again
 * before its values are read; graphics and display are checked only against lower limits, because
 * they depend on the machine.
 */
namespace Pavik.Desktop.Tests;

public sealed class DeviceReportTests
{
    [Fact]
    public void TheGameHearsOfItsWindowAndGraphics()
    {
        using var runtime = new Runtime();
        using var window = new GameWindow((540, 960));
        DeviceReport.Begin(runtime.Device, window);
        runtime.Device.LookAgain();
        var (graphics, display) = (runtime.Device.Graphics, runtime.Device.Window.DisplayMode);
        Assert.True(graphics.Supports(3, 3));
        Assert.NotEmpty(graphics.Name);
        Assert.True(graphics.LargestTexture >= 1024);
        Assert.True(display is { Width: > 0, Height: > 0 });
        // Half as large as the game takes it for.
        Assert.Equal(2 * 96 * window.DisplayScale, Screen.Dpi);
    }
}
