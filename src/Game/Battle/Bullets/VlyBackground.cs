namespace Proj_pavik;

/// <summary>Moves the picture behind the battle, faster while the player's ship shoots with full power.</summary>
public sealed class VlyBackground : Component
{
    private const float MaxSpeedBoost = 0.4f;
    private const float SpeedBoostPerSecond = 0.4f;

    /// <summary>How fast the picture moves, over the seconds since the battle was loaded. After its end, the curve keeps its last value.</summary>
    public Curve AnimationCurve = new();

    private Renderer? renderer;
    private float curveTime;
    private float scrollOffset;
    private float speedBoost;
    private bool isBoosted;

    protected override void OnStarted()
    {
        renderer = GetComponent<Renderer>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.Level_Changed, OnLevelChanged);
    }

    protected override void OnFrame()
    {
        var elapsed = Time.Delta;
        speedBoost = Math.Clamp(speedBoost + (isBoosted ? SpeedBoostPerSecond : -SpeedBoostPerSecond) * elapsed, 0, MaxSpeedBoost);
        curveTime = MathF.Min(curveTime + elapsed, AnimationCurve.EndTime);
        // The texture repeats at an offset of 1, so only the fraction of the offset matters. A large offset would lose precision.
        scrollOffset = (scrollOffset + elapsed * (AnimationCurve.Evaluate(curveTime) + speedBoost)) % 1;
        renderer?.OwnMaterial.ShaderValues.SetTextureOffset(ShaderValues.MainTextureName, new Vector2(0, scrollOffset));
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.Level_Changed, OnLevelChanged);

    private void OnLevelChanged(object?[]? args) => isBoosted = args.Read<int>(0, MyGlobalEventType.Level_Changed) > StageDataManager.PlayerLevelMax;
}
