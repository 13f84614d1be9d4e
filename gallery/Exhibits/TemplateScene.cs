using System.Runtime.InteropServices;

namespace Pavik.Gallery;

/// <summary>An empty scene with a camera, to show templates that are made for scenes.</summary>
internal sealed class TemplateScene
{
    private const int MovingObjectFrames = 180;
    private const int StillObjectFrames = 40;
    private const int SettledFrame = 10;
    private const float CameraDistance = 500;
    private const float MarginFactor = 1.1f;
    private const float MinCameraSize = 0.01f;

    // The light of a frame, as a share of the brightest frame's light, below which there is too little to see for a picture.
    private const float MinVisibilityShare = 0.1f;

    // The moments for pictures, as shares of the time in which there is something to see.
    private static readonly float[] PictureMomentShares = [0.05f, 0.3f, 0.6f, 0.9f];

    private readonly Studio studio;
    private readonly Camera camera;

    public TemplateScene(Studio studio)
    {
        this.studio = studio;
        Runtime.Current.Scenes.OpenEmptyScene("Gallery");
        camera = new SceneObject("camera").AddComponent<Camera>();
        camera.BackgroundColor = Color.FromBytes(20, 24, 40);
        // The camera sees a square; the picture is cut to this square afterwards.
        camera.Viewport = new Rect(0, 0, 1, (float)FrameData.Width / FrameData.Height);
    }

    /// <summary>Runs the template for a while, to find out where and when there is something to see.</summary>
    public CapturePlan PlanCapture(SceneObject template)
    {
        var shown = template.Clone();
        var frames = new List<FrameVisibility>();
        while (frames.Count < (IsStill(frames) ? StillObjectFrames : MovingObjectFrames))
            frames.Add(FrameVisibility.Measure(GetVertices(studio.RunFrames()), frames.Count + 1));
        shown.DestroyNow();
        var brightest = frames.Max(static frame => frame.OpacityWeightedArea);
        if (brightest == 0)
            throw new FerroxException("The picture would be empty.");
        var telling = frames.Where(frame => frame.OpacityWeightedArea > brightest * MinVisibilityShare).ToList();
        var low = telling.Aggregate(telling[0].MinCorner, static (low, frame) => Vector2.Min(low, frame.MinCorner));
        var high = telling.Aggregate(telling[0].MaxCorner, static (high, frame) => Vector2.Max(high, frame.MaxCorner));
        return new CapturePlan(
            new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y),
            IsStill(frames) ? [SettledFrame] : [.. PictureMomentShares.Select(share => telling[(int)(telling.Count * share)].FrameNumber)]);
    }

    /// <summary>Takes one picture at each of the moments.</summary>
    public IEnumerable<Texture> TakePictures(SceneObject template, CapturePlan appearance)
    {
        var area = appearance.Area;
        camera.OrthographicSize = Math.Max(Math.Max(area.Width, area.Height) * MarginFactor / 2, MinCameraSize);
        camera.Transform.Position = new Vector3(area.Center, -CameraDistance);
        var shown = template.Clone();
        var frame = 0;
        foreach (var moment in appearance.CaptureFrameNumbers)
        {
            studio.RunFrames(moment - frame);
            frame = moment;
            yield return studio.TakePicture(new Rect(0, 0, FrameData.Width, FrameData.Width));
        }

        shown.DestroyNow();
    }

    private static bool IsStill(List<FrameVisibility> frames)
        => frames.Count <= SettledFrame
            || frames.Skip(SettledFrame).All(frame => frame.OpacityWeightedArea > 0 && frame.ContentHash == frames[SettledFrame].ContentHash);

    // The corners of everything that this scene's own camera draws. It is the first camera of each frame.
    private static ReadOnlySpan<Vertex> GetVertices(FrameData frame)
    {
        var end = 0;
        foreach (ref readonly var command in CollectionsMarshal.AsSpan(frame.Commands))
            if (command.CameraIndex == 0)
                end = Math.Max(end, command.FirstQuadIndex + command.QuadCount);
        return frame.Vertices.AsSpan(0, end * FrameVisibility.VerticesPerQuad);
    }
}
