using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ScreenToPngTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    // The number of a frame, a pixel in it, and where that pixel is on the sheet, from the upper left.
    [InlineData(0, 0, 0, 0, 127)]
    [InlineData(0, 3, 63, 63, 124)]
    [InlineData(5, 0, 0, 128, 255)]
    public void FramesAreArrangedInRowsOnTheSpriteSheet(int moment, int x, int y, int sheetX, int sheetY)
    {
        var maker = new SceneObject("maker").AddComponent<ScreenToPng>();
        maker.EffectTemplate = new SceneObject("Spark");
        for (var i = 0; i < 16; i++)
            maker.allFrame.Add(new Texture("screen", 100, 200));
        maker.allFrame[moment].Pixels[((199 - y) * 100 + x) * 4] = 255;
        var sheet = maker.CreateSpriteSheet();
        Assert.Equal(((sheetY * 512) + sheetX) * 4, sheet.Pixels.IndexOf((byte)255));
        maker.SaveToPng("1");
        Assert.NotNull(DataFiles.FindPath("GameRes/ArtRes/Textures/ParticleToPng/PTP_Spark_1.png"));
    }
}
