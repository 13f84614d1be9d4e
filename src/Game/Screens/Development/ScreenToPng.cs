using System.Collections;

namespace Proj_pavik;

/// <summary>
/// Turns an effect into a sheet of pictures for <see cref="Ani_Sprite"/>. It plays the effect alone in a scene of its own, captures pictures of the lower
/// left corner of the screen, and saves up to 16 of them in one file. It can also play the captured pictures back, so that the developer can check them.
/// </summary>
public sealed class ScreenToPng : Component
{
    private const int SheetSize = 512;
    private const int CellSize = 128;
    private const int CellsPerRow = SheetSize / CellSize;
    private const int BytesPerPixel = 4;

    public SceneObject EffectTemplate = null!;

    /// <summary>The renderer on which <see cref="PlayFrame"/> plays the captured pictures back.</summary>
    public SpriteRenderer renderer = null!;

    /// <summary>How many frames pass from one captured picture to the next.</summary>
    public int FrameDelay;

    /// <summary>How many pictures are captured. Only the first 16 have room in the sheet.</summary>
    public int FrameCount;

    /// <summary>The folder for the sheets, inside the folder for saved data.</summary>
    public string outputFolder = "GameRes/ArtRes/Textures/ParticleToPng";

    /// <summary>The width and height of the square that is cut out of each captured picture, in pixels. A cell of the sheet has room for 128.</summary>
    public int Size = 64;

    public float timescale = 0.5f;

    public List<Texture> allFrame { get; private set; } = [];

    public void StartCap() => StartRoutine(IE_Cap());

    public IEnumerator IE_Cap()
    {
        Time.Scale = timescale;
        renderer.SceneObject.SetActive(false);
        allFrame = new List<Texture>(FrameCount);
        EffectTemplate.Clone();
        yield return Wait.EndOfFrame;
        for (var i = 0; i < FrameCount; i++)
        {
            var picture = Screen.Capture();
            yield return picture;
            if (picture.Result is not { } seen)
            {
                Log.Error("The effect cannot be saved as pictures, because this run does not draw the screen.");
                yield break;
            }

            allFrame.Add(seen);
            yield return WaitFrames();
        }
    }

    public IEnumerator PlayFrame()
    {
        renderer.SceneObject.SetActive(true);
        foreach (var frame in allFrame)
        {
            renderer.Sprite = new Sprite(CropFrame(frame), new Vector2(0.5f));
            yield return WaitFrames();
        }
    }

    public void SaveToPng(string name) => DataFiles.Write($"{outputFolder}/PTP_{EffectTemplate.Name}_{name}.png", CreateSpriteSheet().ToPng());

    /// <summary>Returns the sheet: four pictures in each row, from the upper left on, each with its x and y axes swapped.</summary>
    public Texture CreateSpriteSheet()
    {
        var sheet = new Texture(EffectTemplate.Name, SheetSize, SheetSize);
        foreach (var (place, frame) in allFrame.Take(CellsPerRow * CellsPerRow).Index())
        {
            var (row, column) = Math.DivRem(place, CellsPerRow);
            for (var y = 0; y < Size; y++)
                for (var x = 0; x < Size; x++)
                    PixelAt(frame, x, y).CopyTo(PixelAt(sheet, column * CellSize + y, SheetSize - (row + 1) * CellSize + x));
        }

        return sheet;
    }

    // x and y count from the lower left corner.
    private static Span<byte> PixelAt(Texture texture, int x, int y)
        => texture.Pixels.Slice(((texture.Height - 1 - y) * texture.Width + x) * BytesPerPixel, BytesPerPixel);

    private Texture CropFrame(Texture frame)
    {
        var cut = new Texture(frame.Name, Size, Size);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                PixelAt(frame, x, y).CopyTo(PixelAt(cut, x, y));
        return cut;
    }

    private IEnumerator WaitFrames()
    {
        for (var i = 0; i < FrameDelay; i++)
            yield return Wait.EndOfFrame;
    }
}
