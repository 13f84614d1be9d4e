/*
 * Checks the meshes that an Image builds for its different kinds, the size it takes from its
 * sprite, and which points count as hit. CreateImage sets up the sprite and rectangle that the
 * tests share, and its small subclass of Image hands the mesh out without a canvas or a rendered
 * frame. The theory then measures the quads it gets back, while the other tests look for single
 * corners or points. The pivot is at the lower left, so positions in the tests equal distances
 * from that corner. xUnit makes a new instance for each test, so each has its own TestRun, which
 * Dispose ends.
 */
using System.Globalization;

namespace Pavik.Engine.Tests;

public sealed class ImageTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    // A sprite of 40 x 40 pixels with borders of 10 that fills its texture, on a rectangle from 0,0 to 100,60:
    // how many quads there are, the area that they cover, and the middle of what they reach over.
    [Theory]
    [InlineData(ImageKind.Simple, "", 1, 6000, 50, 30)]
    [InlineData(ImageKind.Sliced, "", 9, 6000, 50, 30)]
    [InlineData(ImageKind.Sliced, "FillsCenter=false", 8, 6000 - 80 * 40, 50, 30)]
    [InlineData(ImageKind.Tiled, "", 24, 6000, 50, 30)]
    [InlineData(ImageKind.Simple, "PreservesAspect=true", 1, 3600, 30, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=0", 0, 0, 0, 0)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25", 1, 1500, 12.5, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillOrigin=Right", 1, 1500, 87.5, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillMethod=Vertical FillOrigin=Top", 1, 1500, 50, 52.5)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillMethod=Radial90 FillOrigin=LowerLeft", 1, 1242.6, 20.71, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillMethod=Radial90 FillOrigin=LowerLeft IsClockwise=false", 1, 1242.6, 50, 12.43)]
    [InlineData(ImageKind.Filled, "FillAmount=0.5 FillMethod=Radial180 FillOrigin=Bottom", 1, 3000, 25, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillMethod=Radial360 FillOrigin=Top", 1, 1500, 75, 45)]
    [InlineData(ImageKind.Filled, "FillAmount=0.25 FillMethod=Radial360 FillOrigin=Top IsClockwise=false", 1, 1500, 25, 45)]
    [InlineData(ImageKind.Filled, "FillAmount=1 FillMethod=Radial90", 1, 6000, 50, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=1 FillMethod=Radial180", 2, 6000, 50, 30)]
    [InlineData(ImageKind.Filled, "FillAmount=1 FillMethod=Radial360", 4, 6000, 50, 30)]
    public void TheMeshOfAnImageCoversItsVisiblePart(ImageKind kind, string settings, int quads, float area, float x, float y)
    {
        // The tiled case has 24 quads because the middle of the sprite is 20 x 20: the inner 80 x
        // 40 takes 4 x 2 tiles, the upper and lower edges 4 each, the sides 2 each, and the
        // corners 4. Radial fills measure their angle as if the rectangle were a square. A quarter
        // of Radial90 is 22.5 degrees, which reaches 100 * tan(22.5°) = 41.42 along the upper edge
        // and covers 41.42 * 60 / 2 = 1242.6.
        var image = CreateImage(100, 60);
        image.Kind = kind;
        foreach (var setting in settings.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Settings are applied by reflection, so a misspelled property name ends the case with
            // an exception instead of being skipped.
            var property = typeof(Image).GetProperty(setting.Split('=')[0])!;
            var value = setting.Split('=')[1];
            property.SetValue(image, property.PropertyType.IsEnum
                ? Enum.Parse(property.PropertyType, value)
                : Convert.ChangeType(value, property.PropertyType, CultureInfo.InvariantCulture));
        }

        // Corners come in groups of four, one group for each quad. A wedge with three sides still
        // takes four corners, which adds no area.
        var corners = image.GetMesh().Corners;
        Assert.Equal(quads, corners.Length / 4);
        var covered = 0f;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (var i = 0; i < corners.Length; i++)
        {
            // The fourth corner of a quad is followed by the first of the same quad, so that the
            // outline closes and does not run on into the next quad.
            var (here, next) = (corners[i].Position, corners[i % 4 == 3 ? i - 3 : i + 1].Position);
            // This is the shoelace formula, summed over the edges of the quads. Quads that wind in
            // opposite directions would cancel each other out and make the total too small.
            covered += (next.X * here.Y - here.X * next.Y) / 2;
            low = Vector2.Min(low, new Vector2(here.X, here.Y));
            high = Vector2.Max(high, new Vector2(here.X, here.Y));
            // Sliced and tiled images stretch or repeat parts of the texture, so their coordinates
            // do not follow from the position by one simple scale.
            if (kind != ImageKind.Simple && kind != ImageKind.Filled)
                continue;
            // Texture coordinates count from the top, but positions count from the bottom.
            var drawn = settings.Contains("Preserves") ? new Vector2(60, 60) : new Vector2(100, 60);
            // A fill must cut the picture off, not squeeze it: with a quarter filled from the
            // left, the edge at x = 25 has to show u = 0.25. With the aspect preserved, the square
            // sprite is drawn 60 x 60 at the left, so x is divided by 60.
            Assert.Equal(here.X / drawn.X, corners[i].Uv.X, 0.001f);
            Assert.Equal(1 - here.Y / drawn.Y, corners[i].Uv.Y, 0.001f);
        }

        // The sign only tells the direction of the winding, which this test leaves open.
        Assert.Equal(area, MathF.Abs(covered), 0.1f);
        // Without corners, low and high still hold their starting values and have no meaningful
        // middle.
        if (quads > 0)
            Assert.True(Vector2.Distance(new Vector2(x, y), (low + high) / 2) < 0.01f);
    }

    [Fact]
    public void TheBordersOfASlicedImageKeepTheirPartOfTheTexture()
    {
        var image = CreateImage(100, 60);
        image.Kind = ImageKind.Sliced;
        // The inner corner at the upper right lies 10 units from both edges, at 90,50. In the
        // texture it is 10 of 40 pixels from the right and from the top, hence 0.75 and 0.25.
        Assert.Contains(image.GetMesh().Corners.ToArray(), corner => corner.Position == new Vector3(90, 50, 0) && corner.Uv == new Vector2(0.75f, 0.25f));
        // Two borders of 10 do not fit into a width of 10, so both shrink to 5. They still show
        // their full quarter of the texture.
        image.RectTransform.Width = 10;
        Assert.Contains(image.GetMesh().Corners.ToArray(), corner => corner.Position.X == 5 && corner.Uv.X == 0.25f);
    }

    [Fact]
    public void NativeSizeIsTheSpritesSizeAndTransparentPixelsAreNotHit()
    {
        var image = CreateImage(100, 60);
        image.SetNativeSize();
        Assert.Equal(new Vector2(40, 40), image.RectTransform.Rect.Size);
        // Without a threshold the rectangle alone decides, so even a transparent pixel is hit.
        Assert.True(image.IsHit(new Vector2(10, 10)));
        image.AlphaHitThreshold = 0.3f;
        // Only the upper half of the texture is opaque.
        Assert.False(image.IsHit(new Vector2(10, 10)));
        Assert.True(image.IsHit(new Vector2(10, 30)));
    }

    private static ImageWithReadableMesh CreateImage(float width, float height)
    {
        // Four bytes a pixel, with the rows starting at the top. Filling the first half with 255
        // makes the upper 20 rows opaque white and leaves the lower 20 at alpha 0.
        var pixels = new byte[40 * 40 * 4];
        Array.Fill<byte>(pixels, 255, 0, pixels.Length / 2);
        var image = new SceneObject("image", hasRect: true).AddComponent<ImageWithReadableMesh>();
        image.RectTransform.Pivot = Vector2.Zero;
        image.RectTransform.SizeDelta = new Vector2(width, height);
        image.Sprite = new Sprite("sprite", new Texture("texture", 40, 40, pixels), new Rect(0, 0, 40, 40), border: new Vector4(10));
        return image;
    }

    private sealed class ImageWithReadableMesh : Image
    {
        public UiMesh GetMesh()
        {
            var mesh = new UiMesh();
            BuildMesh(mesh);
            return mesh;
        }
    }
}
