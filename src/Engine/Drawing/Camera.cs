namespace Pavik.Engine;

/// <summary>Looks along its z axis and draws what its layer mask lets through; cameras draw in order of depth.</summary>
public sealed class Camera : Component
{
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

    /// <summary>Higher ones draw later.</summary>
    [field: TemplateField]
    public float Depth { get; set; }

    /// <summary>One bit for each layer that is drawn.</summary>
    [field: TemplateField]
    public int LayerMask { get; set; } = -1;

    /// <summary>Screen points run from the lower left, in the screen's 1080 x 1920 units; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point) => throw new NotImplementedException();

    public Vector3 ScreenToWorld(Vector3 point) => throw new NotImplementedException();
}
