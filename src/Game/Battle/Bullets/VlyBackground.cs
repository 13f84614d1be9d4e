namespace Proj_pavik;

/// <summary>Moves the picture behind the battle, faster while the player's ship shoots with full power.</summary>
public sealed class VlyBackground : Component
{
    private const float MostBoost = 0.4f;
    private const float BoostRate = 0.4f;

    /// <summary>How fast the picture moves, over the seconds since the battle was loaded. After its end, the curve keeps its last value.</summary>
    public Curve AnimationCurve = new();

    private Renderer? picture;
    private float time;
    private float passed;
    private float boost;
    private bool isBoosted;

    protected override void OnStarted()
    {
        picture = GetComponent<Renderer>();
        MsgDispatcher.AddEventListener(MyGlobalEventType.Level_Changed, HearLevel);
    }

    protected override void OnFrame()
    {
        var elapsed = Time.Delta;
        boost = Math.Clamp(boost + (isBoosted ? BoostRate : -BoostRate) * elapsed, 0, MostBoost);
        time = MathF.Min(time + elapsed, AnimationCurve.EndTime);
        // The texture repeats at an offset of 1, so only the fraction of the offset matters. A large offset would lose precision.
        passed = (passed + elapsed * (AnimationCurve.Evaluate(time) + boost)) % 1;
        picture?.OwnMaterial.Values.SetTextureOffset(ShaderValues.MainTexture, new Vector2(0, passed));
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.Level_Changed, HearLevel);

    private void HearLevel(object?[]? args) => isBoosted = args.Read<int>(0, MyGlobalEventType.Level_Changed) > StageDataManager.PlayerLevelMax;
}
