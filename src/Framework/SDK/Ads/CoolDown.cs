namespace VexaSDK;

/// <summary>A time in real seconds during which an action cannot be repeated.</summary>
internal class CoolDown
{
    private float endTime;

    public float SecondsLeft => endTime - Time.UnscaledSeconds;

    public bool IsOn => SecondsLeft > 0;

    public void Start(float seconds) => endTime = Time.UnscaledSeconds + seconds;
}
