namespace VexaSDK;

/// <summary>Some real seconds in which a thing cannot be done again.</summary>
internal class CoolDown
{
    private float end;

    public float SecondsLeft => end - Time.UnscaledNow;

    public bool IsOn => SecondsLeft > 0;

    public void Start(float seconds) => end = Time.UnscaledNow + seconds;
}
