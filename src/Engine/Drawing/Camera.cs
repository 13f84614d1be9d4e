namespace Pavik.Engine;

/// <summary>Shows the scene: it looks along its z axis and draws the object layers of its mask. Cameras draw in the order of their Depth.</summary>
public sealed class Camera : Component
{
    private const string MainCameraTag = "MainCamera";

    /// <summary>The first camera tagged "MainCamera", or else the first one that draws; null while no camera runs.</summary>
    public static Camera? Main
    {
        get
        {
            // Read in every frame, so it must not allocate memory; searching the list itself does not.
            var cameras = Runtime.Current.DrawingSystem.Cameras;
            return cameras.Find(static camera => camera.Tag == MainCameraTag) ?? cameras.FirstOrDefault();
        }
    }

    /// <summary>All cameras that are switched on, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => Runtime.Current.DrawingSystem.Cameras;

    [field: TemplateField]
    public bool IsOrthographic { get; set; } = true;

    /// <summary>Half the height that an orthographic camera sees.</summary>
    [field: TemplateField]
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The vertical angle of a perspective camera, in degrees.</summary>
    [field: TemplateField]
    public float FieldOfView { get; set; } = 60;

    [field: TemplateField]
    public float Near { get; set; } = 0.3f;

    [field: TemplateField]
    public float Far { get; set; } = 1000;

    /// <summary>The place among all cameras: those with a higher depth draw later.</summary>
    [field: TemplateField]
    public float Depth { get; set; }

    /// <summary>One bit for each layer that is drawn.</summary>
    [field: TemplateField]
    public int LayerMask { get; set; } = -1;

    /// <summary>The part of the screen that the camera fills, in shares of the screen's size from the lower left.</summary>
    [field: TemplateField]
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    [field: TemplateField]
    public CameraBackground Background { get; set; }

    /// <summary>The sky of this camera, in place of the scene's.</summary>
    [field: TemplateField]
    public Material? SkyMaterial { get; set; }

    [field: TemplateField]
    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>Whether this camera covers everything that the cameras before it have drawn.</summary>
    internal bool CoversScreen => Background != CameraBackground.None && Viewport == new Rect(0, 0, 1, 1);

    private float AspectRatio => Viewport.Width * Screen.Width / (Viewport.Height * Screen.Height);

    /// <summary>
    /// Converts a point in the world to a point on the screen, counted from the lower left in the screen's 1080 x 1920 units.
    /// The z of the result is the distance from the camera.
    /// </summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        var half = GetHalfViewSize(seen.Z);
        var share = Viewport.Min + Viewport.Size * (new Vector2(seen.X, seen.Y) / half + Vector2.One) / 2;
        return new Vector3(share.X * Screen.Width, share.Y * Screen.Height, seen.Z);
    }

    /// <summary>The point of the world that is seen at this point of the screen, at the distance z from the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var share = new Vector2(point.X / Screen.Width, point.Y / Screen.Height);
        var place = ((share - Viewport.Min) / Viewport.Size * 2 - Vector2.One) * GetHalfViewSize(point.Z);
        return Transform.Position + Vector3.Transform(new Vector3(place, point.Z), Transform.Rotation);
    }

    /// <summary>The line in the world that is seen as this one point of the screen; its direction has length 1.</summary>
    public (Vector3 Origin, Vector3 Direction) ScreenToRay(Vector2 point)
    {
        var origin = ScreenToWorld(new Vector3(point, Near));
        return (origin, Vector3.Normalize(ScreenToWorld(new Vector3(point, Near + 1)) - origin));
    }

    internal override void RegisterWithEngine() => Runtime.Current.DrawingSystem.AddCamera(this);

    internal override void UnregisterFromEngine() => Runtime.Current.DrawingSystem.RemoveCamera(this);

    internal bool SeesLayer(int layer) => (LayerMask >> layer & 1) != 0;

    /// <summary>Half the width and height of what the camera sees at this distance.</summary>
    internal Vector2 GetHalfViewSize(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : distance * GetHalfFovTangent();
        return new Vector2(height * AspectRatio, height);
    }

    internal Matrix4x4 GetViewProjection()
    {
        var position = Transform.Position;
        var view = Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
        var half = GetHalfViewSize(1);
        var depth = Far - Near;
        var projection = IsOrthographic
            ? new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
            : new Matrix4x4(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        return view * projection;
    }

    private float GetHalfFovTangent() => MathF.Tan(FieldOfView * (MathF.PI / 360));
}
