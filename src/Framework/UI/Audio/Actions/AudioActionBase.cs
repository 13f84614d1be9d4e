namespace Ferrox;

/// <summary>Plays one sound of the sound table. The callbacks for the start and the end get the play id.</summary>
/// <remarks>It has an audio source only while the sound plays. The sound ends when it is over or stopped, or when its object is destroyed.</remarks>
internal abstract class AudioActionBase(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
{
    private static int lastPlayId;

    private readonly int playId = ++lastPlayId;
    private AudioSource? audioSource;
    private AssetHandle? clipHandle;
    private int updateHandleId;

    /// <summary>Whether the sound is playing. This begins with the call of Play, when the clip may still be loading.</summary>
    public bool IsRunning => updateHandleId != 0;

    public bool IsPlaying => GetAudioSource()?.IsPlaying == true;

    /// <summary>Whether the sound is paused. It can already be paused while its clip is loading.</summary>
    public bool IsPaused { get; private set; }

    public VoiceType S_VoiceType { get; private set; }

    /// <summary>The volume of this sound in the table.</summary>
    protected float VolumeFactor { get; private set; } = 1;

    /// <summary>The volume in the table, multiplied by the volume that the player has set.</summary>
    protected float Volume => VolumeFactor * GetSettingVolume();

    protected virtual float StartVolume => Volume;

    /// <summary>The play id.</summary>
    public int GetAudioGuid() => playId;

    /// <summary>The audio source; null while the clip is loading, and for sounds that the platform plays.</summary>
    public AudioSource? GetAudioSource() => audioSource.IsAlive() ? audioSource : null;

    /// <summary>The volume that the player has set for this kind of sound.</summary>
    public float GetSettingVolume() => S_VoiceType switch
    {
        VoiceType.Music => GlobalData.MusicGameVolume,
        VoiceType.Sound => GlobalData.SoundGameVolume,
        _ => 1,
    };

    /// <summary>Plays the sound. If the table has no row for it, nothing happens, and no callback is called.</summary>
    public async void Play()
    {
        if (AudioManager.Instance.GetAudioData(audioId) is not { } row || !root.IsAlive())
            return;
        VolumeFactor = row.Vol > 0 ? row.Vol : 1;
        S_VoiceType = row.VoiceType;
        updateHandleId = UpdateManager.AddHandle(Update);
        MsgDispatcher.AddEventListener(GlobalEventType.GlobalVolumeChange, OnGlobalVolumeChange);
        await OnPlay(row);
        if (GetAudioSource() is not null)
            startCall?.Invoke(playId);
    }

    public void Pause(bool isPaused)
    {
        IsPaused = isPaused;
        if (isPaused)
            GetAudioSource()?.Pause();
        else
            GetAudioSource()?.Resume();
    }

    public void Mute(bool isMuted)
    {
        if (GetAudioSource() is { } playing)
            playing.IsMuted = isMuted;
    }

    /// <summary>Ends the sound. With a fade, this takes a moment.</summary>
    public virtual void Stop() => End();

    protected abstract Task OnPlay(AudioData row);

    protected virtual void OnUpdate() { }

    protected virtual void OnDispose() { }

    /// <param name="gameVolume">The volume that the player has just set for this kind.</param>
    protected virtual void RefreshAudioVolume(VoiceType voiceType, float gameVolume)
    {
        if (voiceType == S_VoiceType && GetAudioSource() is { } playing)
            playing.Volume = VolumeFactor * gameVolume;
    }

    /// <summary>Loads the clip and plays it, unless the sound was stopped meanwhile.</summary>
    protected async Task PlayClip(AudioData row, string name, bool loops)
    {
        clipHandle = GameContent.Load(row.ResPath);
        await clipHandle;
        if (clipHandle.AssetObject is not AudioClip clip || AudioAssetUtil.CreateAudioSource(root, name + playId) is not { } made)
            return;
        made.PlaysWhenEnabled = false;
        made.SpatialBlend = row.Atype == AudioMode.A2D ? 0 : 1;
        if (row.Atype == AudioMode.A3D)
            made.DopplerLevel = 0;
        made.Clip = clip;
        made.Volume = StartVolume;
        made.Loops = loops;
        made.PlaybackTime = row.StartTime;
        made.Play();
        if (IsPaused)
            made.Pause();
        audioSource = made;
    }

    protected void End()
    {
        GetAudioSource()?.Stop();
        endCall?.Invoke(playId);
        Dispose();
    }

    protected void Dispose()
    {
        if (!IsRunning)
            return;
        UpdateManager.RemoveHandleById(updateHandleId);
        updateHandleId = 0;
        MsgDispatcher.RemoveEventListener(GlobalEventType.GlobalVolumeChange, OnGlobalVolumeChange);
        OnDispose();
        AudioAssetUtil.DestroyAudioSource(audioSource);
        clipHandle?.Release();
    }

    private void Update()
    {
        // UpdateManager may call this method once more in the frame in which the sound has ended.
        if (!IsRunning)
            return;
        if (root.IsAlive())
            OnUpdate();
        else
            End();
    }

    private void OnGlobalVolumeChange(object?[]? args)
    {
        if (args is [VoiceType voiceType, float volume, ..])
            RefreshAudioVolume(voiceType, volume);
    }
}
