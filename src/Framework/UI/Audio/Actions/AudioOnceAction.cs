/*
 * Plays a sound in one of two ways, which OnPlay chooses. A sound with a native path goes to
 * SDKToolManager and ends by the clock, while any other gets an audio source whose position or
 * state tells when it is over. OnUpdate polls IsOver and calls Stop, which runs the end callback
 * through End.
 */
namespace Ferrox;

/// <summary>Plays a clip once, or lets the platform play it.</summary>
internal sealed class AudioOnceAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioActionBase(root, audioId, startCall, endCall)
{
    private int clipEndSeconds;
    private int soundEffectId;

    /// <summary>When a sound without an audio source ends, in real seconds. This is a sound that the platform plays, or one without a clip.</summary>
    private float? endTimeWithoutSource;

    public override void Stop()
    {
        if (soundEffectId != 0)
            SDKToolManager.Instance.StopEffect(soundEffectId);
        soundEffectId = 0;
        End();
    }

    protected override async Task OnPlay(AudioData row)
    {
        clipEndSeconds = row.EndTime;
        if (AudioManager.Instance.GetAndroidAudioID(row.id) is { Length: > 0 } path)
        {
            soundEffectId = SDKToolManager.Instance.PlayEffect(path, isLoop: false, pitch: 1, pan: 0, gain: Volume);
            endTimeWithoutSource = Time.RealSeconds + AudioManager.Instance.GetOnceAudioDuration(row.ResPath);
            return;
        }

        await PlayClip(row, "once_", loops: false);
        if (!IsRunning || GetAudioSource() is not null)
            return;
        CLog.Error("Android平台加载Clip为空 Path==" + row.ResPath);
        // With the current time as its end, the sound is over at the next OnUpdate, so the end
        // callback still runs.
        endTimeWithoutSource = Time.RealSeconds;
    }

    protected override void OnUpdate()
    {
        if (IsOver())
            Stop();
    }

    protected override void RefreshAudioVolume(VoiceType voiceType, float gameVolume)
    {
        if (soundEffectId != 0)
            SDKToolManager.Instance.SetEffectsVolume(VolumeFactor * gameVolume);
        else
            base.RefreshAudioVolume(voiceType, gameVolume);
    }

    private bool IsOver()
    {
        // While the clip is loading, endTimeWithoutSource is null, and a comparison with null is
        // false, so the sound does not end early.
        if (GetAudioSource() is not { } source)
            return Time.RealSeconds >= endTimeWithoutSource;
        return clipEndSeconds > 0 ? source.PlaybackTime >= clipEndSeconds : !IsPlaying && !IsPaused;
    }
}
