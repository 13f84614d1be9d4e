namespace Proj_pavik;

/// <summary>Stays behind the battle's camera and lets its picture, which repeats, pass as the camera flies.</summary>
public sealed class RoamingBackground : Component
{
    /// <summary>How far the camera flies until the picture looks the same again; more for what lies deeper.</summary>
    public Vector2 Period = new(108, 216);

    private Renderer? picture;

    protected override void OnStarted() => picture = GetComponent<Renderer>();

    protected override void OnLateFrame()
    {
        if (GlobalConstData.BattleSceneCamera is not { } camera)
            return;
        var seen = camera.Transform.Position.AsVector2();
        Transform.Position = new Vector3(seen, Transform.Position.Z);
        // A small number stays exact.
        var passed = seen / Period;
        picture?.OwnMaterial.Values.SetTextureOffset(ShaderValues.MainTexture, passed - new Vector2(MathF.Floor(passed.X), MathF.Floor(passed.Y)));
    }
}
