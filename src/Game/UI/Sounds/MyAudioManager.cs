namespace Proj_pavik;

/// <summary>Plays the game's sounds with a pool of audio sources, and applies the volumes that the player has set.</summary>
public sealed class MyAudioManager : SingletonComponent<MyAudioManager>
{
    private const string SourceTemplatePath = "Item/Audio Source";
    private const int FramesBetweenRepeats = 3;

    private readonly Dictionary<string, AudioClip?> clipByPath = [];
    private readonly List<(AudioClip Clip, int Frame)> recentSounds = [];
    private readonly List<AudioSource> playingSources = [];
    private readonly List<AudioSource> allSources = [];
    private PrefabPool sourcePool = null!;
    private AudioSource musicSource = null!;
    private bool isMusicMuted;
    private bool areSoundsMuted;
    private float musicVolume = 1;
    private float soundVolume = 1;

    /// <summary>The volume of the music, from 0 to 100.</summary>
    public float BgmVolume
    {
        get => musicVolume;
        set
        {
            musicVolume = value;
            musicSource.GetComponent<VolumeGradient>()!.VolumeGradientControl(value / 100, 0);
            Preferences.Set("BgmVolume", (int)value);
        }
    }

    /// <summary>The volume of all sounds that exist now, from 0 to 100. Sounds that begin later have the volume in their row of the table.</summary>
    public float SoundVolume
    {
        get => soundVolume;
        set
        {
            soundVolume = value;
            foreach (var source in allSources)
                source.Volume = value / 100;
            Preferences.Set("SoundsVolume", (int)value);
        }
    }

    public bool BgmMuteState
    {
        get => isMusicMuted;
        set
        {
            isMusicMuted = value;
            musicSource.IsMuted = value;
            Preferences.Set("BgmMuteState", value ? 1 : 0);
        }
    }

    /// <summary>Whether all sounds that exist now are muted, including the music.</summary>
    public bool SoundsMuteState
    {
        get => areSoundsMuted;
        set
        {
            areSoundsMuted = value;
            foreach (var source in allSources)
                source.IsMuted = value;
            Preferences.Set("SoundsMuteState", value ? 1 : 0);
        }
    }

    /// <summary>Loads sounds in advance, so that no frame of a battle has to wait for them. Calls back when all are loaded.</summary>
    public void LoadClips(IEnumerable<string> paths, Action onLoaded)
    {
        var missing = paths.Where(path => !clipByPath.ContainsKey(path)).ToArray();
        // One more than the missing clips, so that the callback also comes if none is missing.
        var all = new WaitAllFinishHandle(onLoaded, missing.Length + 1);
        foreach (var path in missing)
            PackedAssets.LoadAsync<AudioClip>(RemoveExtension(path)).Then(clip =>
            {
                clipByPath[path] = clip;
                all.UpdateNum();
            });
        all.UpdateNum();
    }

    /// <summary>Plays a packed clip and returns its source; null when there is no such clip, or it has begun within the last three frames.</summary>
    /// <param name="delay">The delay before the sound, in real seconds, so that sounds are also played while the game is paused.</param>
    /// <param name="volume">The volume, in percent.</param>
    /// <param name="loops">Whether the sound is repeated until its source is released. Sources of other sounds are released automatically at their end.</param>
    public AudioSource? SoundPlay(string path, float delay, float volume, bool loops)
    {
        if (GetOrLoadClip(path) is not { } clip || WasJustPlayed(clip))
            return null;
        recentSounds.Add((clip, Time.FrameNumber));
        var source = sourcePool.Get().GetComponent<AudioSource>()!;
        source.Loops = loops;
        source.Pitch = 1;
        source.IsMuted = areSoundsMuted;
        source.Volume = areSoundsMuted ? 0 : volume * 0.01f;
        source.Clip = clip;
        source.Play(delay);
        playingSources.Add(source);
        return source;
    }

    /// <summary>Ends a sound; does nothing for null.</summary>
    public void ReleaseAudioSource(AudioSource? source)
    {
        if (!source.IsAlive())
            return;
        playingSources.Remove(source);
        source.Stop();
        sourcePool.Release(source.SceneObject);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!this.IsAlive())
            return;
        sourcePool = new PrefabPool(AssetLoader.LoadAssetFormResources<SceneObject>(SourceTemplatePath) ?? CreateSourceTemplate(), RegisterSource, null);
        musicSource = sourcePool.Get().GetComponent<AudioSource>()!;
        musicSource.AddComponent<VolumeGradient>();
        var wasMusicMuted = Preferences.GetInt("BgmMuteState") == 1;
        var wereSoundsMuted = Preferences.GetInt("SoundsMuteState") == 1;
        BgmVolume = Preferences.GetInt("BgmVolume", 55);
        SoundVolume = Preferences.GetInt("SoundsVolume", 70);
        if (wasMusicMuted)
            BgmMuteState = true;
        if (wereSoundsMuted)
            SoundsMuteState = true;
    }

    protected override void OnFrame()
    {
        for (var i = playingSources.Count - 1; i >= 0; i--)
        {
            var source = playingSources[i];
            // Looping sounds, such as that of a beam, pause while the game's time stands still.
            if (source.Loops && Time.Scale == 0)
                source.Pause();
            else if (source.Loops)
                source.Resume();
            else if (!source.IsPlaying)
                ReleaseAudioSource(source);
        }
    }

    // Replaces the template of an audio source if its file is missing. Sounds are then played without the settings of that template.
    private static SceneObject CreateSourceTemplate()
    {
        var template = SceneObject.CreateTemplate("Audio Source");
        template.AddComponent<AudioSource>();
        return template;
    }

    private void RegisterSource(SceneObject taken)
    {
        if (taken.Transform.Parent == Transform)
            return;
        taken.Transform.SetParent(Transform);
        allSources.Add(taken.GetComponent<AudioSource>()!);
    }

    private static string RemoveExtension(string path) => path.Split('.')[0];

    private AudioClip? GetOrLoadClip(string path)
    {
        if (!clipByPath.TryGetValue(path, out var clip))
            clipByPath.Add(path, clip = AssetLoader.LoadAssetFormResources<AudioClip>(RemoveExtension(path)));
        return clip;
    }

    private bool WasJustPlayed(AudioClip clip)
    {
        recentSounds.RemoveAll(static one => Time.FrameNumber - one.Frame >= FramesBetweenRepeats);
        foreach (var one in recentSounds)
            if (one.Clip == clip)
                return true;
        return false;
    }
}
