namespace Ferrox;

/// <summary>Fades a clip in, and out again before its end or when it is stopped.</summary>
internal class AudioFadeAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, audioId, startCall, endCall)
{
    private const int FadeMilliseconds = 1000;

    private float targetVolume;
    private int endTime;
    private int fadeTimer;
    private bool isFadingOut;
    private bool wasAtFadePoint;

    protected virtual string Name => "fade_";

    protected virtual bool Loops => false;

    protected override float StartVolume => 0;

    /// <summary>One that is fading out already ends at once, and without a word.</summary>
    public override void Stop()
    {
        if (isFadingOut)
        {
            Dispose();
            return;
        }

        if (GetAudioSource() is not { } source)
        {
            End();
            return;
        }

        targetVolume = source.Volume * GetSettingVolume();
        FadeOut(End);
    }

    protected override async Task OnPlay(AudioData row)
    {
        endTime = row.EndTime;
        await PlayClip(row, Name, Loops);
        targetVolume = Volume;
        FadeIn();
    }

    protected override void OnUpdate()
    {
        if (GetAudioSource() is not { } source)
            return;
        var fadePoint = (endTime > 0 ? endTime : source.Clip!.Length) - FadeMilliseconds / 1000f;
        var isOver = !IsPlaying && !IsPaused;
        var isAtFadePoint = isOver || (source.PlaybackTime >= fadePoint && (endTime > 0 || IsPlaying));
        // Once in every round: the fade may be over a little before a loop begins again.
        if (isAtFadePoint && !wasAtFadePoint && !isFadingOut)
            OnFadePoint();
        wasAtFadePoint = isAtFadePoint;
    }

    protected override void OnDispose() => FerroxEntry.GetModule<TimeModule>().RemoveTime(fadeTimer);

    protected override void RefreshAudioVolume(VoiceType voiceType, float gameVolume)
    {
        if (voiceType == S_VoiceType)
            targetVolume = Factor * gameVolume;
        base.RefreshAudioVolume(voiceType, gameVolume);
    }

    /// <summary>Only the time of a fade is left to the end.</summary>
    protected virtual void OnFadePoint() => Stop();

    protected void FadeIn()
    {
        isFadingOut = false;
        StartFade(from: 0, to: 1, ended: null);
    }

    protected void FadeOut(Action ended)
    {
        isFadingOut = true;
        StartFade(from: 1, to: 0, ended);
    }

    // In shares of the target volume, which may change meanwhile.
    private void StartFade(float from, float to, Action? ended)
    {
        if (GetAudioSource() is null)
            return;
        var timers = FerroxEntry.GetModule<TimeModule>();
        timers.RemoveTime(fadeTimer);
        fadeTimer = timers.SetCountDownByMillisecond(FadeMilliseconds, _ => Finish(), (_, left) => Show(left));

        void Show(float millisecondsLeft)
        {
            if (GetAudioSource() is { } source)
                source.Volume = targetVolume * (to + (from - to) * millisecondsLeft / FadeMilliseconds);
        }

        void Finish()
        {
            Show(0);
            if (GetAudioSource() is not null)
                ended?.Invoke();
        }
    }
}
