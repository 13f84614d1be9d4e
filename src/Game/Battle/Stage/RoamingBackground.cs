namespace Proj_pavik;

/// <summary>The background of a world through which the camera flies. It stays behind the camera, and shifts its repeating picture instead.</summary>
public sealed class RoamingBackground : Component
{
    /// <summary>How far the camera flies until the picture looks the same again. The further this is, the more distant the background seems.</summary>
    public Vector2 RepeatDistance = new(108, 216);

    private Renderer? renderer;

    protected override void OnStarted() => renderer = GetComponent<Renderer>();

    protected override void OnLateFrame()
    {
        if (GlobalConstData.BattleSceneCamera is not { } camera)
            return;
        var seen = camera.Transform.Position.AsVector2();
        Transform.Position = new Vector3(seen, Transform.Position.Z);
        // The picture repeats, so only the fraction of the offset matters. A large offset would lose precision.
        var passed = seen / RepeatDistance;
        renderer?.OwnMaterial.ShaderValues.SetTextureOffset(ShaderValues.MainTextureName, passed - new Vector2(MathF.Floor(passed.X), MathF.Floor(passed.Y)));
    }
}
