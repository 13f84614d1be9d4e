namespace Ferrox;

/// <summary>Plays a clip once. It fades in at the start, and fades out before its end or when it is stopped.</summary>
internal class AudioFadeAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, audioId, startCall, endCall)
{
    private const int FadeMilliseconds = 1000;

    private float targetVolume;
    private int clipEndSeconds;
    private int fadeTimerId;
    private bool isFadingOut;
    private bool hasReachedFadePoint;

    protected virtual string SourceNamePrefix => "fade_";

    protected virtual bool Loops => false;

    protected override float StartVolume => 0;

    /// <summary>Fades the sound out. If it is already fading out, it ends at once, without the callback for the end.</summary>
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
        clipEndSeconds = row.EndTime;
        await PlayClip(row, SourceNamePrefix, Loops);
        targetVolume = Volume;
        FadeIn();
    }

    protected override void OnUpdate()
    {
        if (GetAudioSource() is not { } source)
            return;
        var fadePoint = (clipEndSeconds > 0 ? clipEndSeconds : source.Clip!.LengthSeconds) - FadeMilliseconds / 1000f;
        var isOver = !IsPlaying && !IsPaused;
        var isAtFadePoint = isOver || (source.PlaybackTime >= fadePoint && (clipEndSeconds > 0 || IsPlaying));
        // A fade-out may end a little before the loop starts again. Without hasReachedFadePoint, the sound would then fade out twice.
        if (isAtFadePoint && !hasReachedFadePoint && !isFadingOut)
            OnFadePoint();
        hasReachedFadePoint = isAtFadePoint;
    }

    protected override void OnDispose() => FerroxEntry.GetModule<TimeModule>().RemoveTime(fadeTimerId);

    protected override void RefreshAudioVolume(VoiceType voiceType, float gameVolume)
    {
        if (voiceType == S_VoiceType)
            targetVolume = VolumeFactor * gameVolume;
        base.RefreshAudioVolume(voiceType, gameVolume);
    }

    /// <summary>Called when the rest of the sound is as long as a fade.</summary>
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

    // from and to are factors of the target volume, because the player may change the volume during the fade.
    private void StartFade(float from, float to, Action? ended)
    {
        if (GetAudioSource() is null)
            return;
        var timers = FerroxEntry.GetModule<TimeModule>();
        timers.RemoveTime(fadeTimerId);
        fadeTimerId = timers.SetCountDownByMillisecond(FadeMilliseconds, _ => Finish(), (_, left) => SetFadeVolume(left));

        void SetFadeVolume(float millisecondsLeft)
        {
            if (GetAudioSource() is { } source)
                source.Volume = targetVolume * (to + (from - to) * millisecondsLeft / FadeMilliseconds);
        }

        void Finish()
        {
            SetFadeVolume(0);
            if (GetAudioSource() is not null)
                ended?.Invoke();
        }
    }
}
