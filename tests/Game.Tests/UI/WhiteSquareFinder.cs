using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Finds images in a window that are shown as white squares until their pictures are loaded.</summary>
internal sealed class WhiteSquareFinder(BaseUI window)
{
    private readonly HashSet<Image> untexturedImages = [];

    /// <summary>Must be called in each frame in which pictures may still be missing.</summary>
    public void CheckFrame()
    {
        if (window.isInstance)
            untexturedImages.UnionWith(window.gameObject.GetComponentsInChildren<Image>()
                .Where(static image => image is not LatePicture && image is { IsRunning: true, MainTexture: null, Color.A: > 0 }));
    }

    public IEnumerable<string> DescribeWhiteSquares()
        => untexturedImages.Where(static image => image.IsAlive() && image.Sprite is not null)
            .Select(static image => $"'{image.Name}' is white until its picture has come, as it is no {nameof(LatePicture)}");
}
