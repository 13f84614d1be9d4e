namespace VexaSDK;

/// <summary>Plays short sounds by their paths, in place of the sound player that a phone has.</summary>
internal sealed class SoundEffectPlayer : Component
{
    private readonly Dictionary<string, Operation<AudioClip>> clips = [];
    private readonly HashSet<int> soundIdsAwaitingClip = [];
    private readonly List<(int Id, AudioSource Source)> effects = [];
    private int lastSoundId;

    public static SoundEffectPlayer Instance => PersistentComponent<SoundEffectPlayer>.Instance;

    /// <param name="paths">The paths, with a comma behind each of them.</param>
    public void Preload(string paths)
    {
        foreach (var path in paths.Split(',', StringSplitOptions.RemoveEmptyEntries))
            LoadClip(path);
    }

    /// <returns>The id with which the sound can be stopped.</returns>
    public int Play(string path, bool loops, float pitch, float volume)
    {
        var id = ++lastSoundId;
        soundIdsAwaitingClip.Add(id);
        LoadClip(path).Then(clip =>
        {
            if (!soundIdsAwaitingClip.Remove(id) || clip is null)
                return;
            var source = AcquireAudioSource(id);
            source.Clip = clip;
            source.Loops = loops;
            source.Pitch = pitch;
            source.Volume = volume;
            source.Play();
        });
        return id;
    }

    public void Stop(int id)
    {
        if (!soundIdsAwaitingClip.Remove(id))
            effects.Find(effect => effect.Id == id).Source?.Stop();
    }

    /// <summary>Sets the volume of all sounds that are playing. Later sounds have their own volume.</summary>
    public void SetVolume(float volume)
    {
        foreach (var (_, source) in effects)
            source.Volume = volume;
    }

    /// <summary>Stops all sounds and frees their clips.</summary>
    public void StopAll()
    {
        soundIdsAwaitingClip.Clear();
        foreach (var (_, source) in effects)
            source.Clip = null;
        clips.Clear();
    }

    private Operation<AudioClip> LoadClip(string path)
    {
        if (clips.TryGetValue(path, out var known))
            return known;
        var loading = new Operation<AudioClip>();
        clips.Add(path, loading);
        Bundle.OpenAsync(path + AppSetting.ExtName).Then(bundle =>
        {
            var clip = bundle?.Load<AudioClip>(bundle.AssetNames[0]);
            // A failed load is not kept, so that the next call tries again.
            if (clip is null)
                clips.Remove(path);
            loading.Finish(clip);
        });
        return loading;
    }

    private AudioSource AcquireAudioSource(int id)
    {
        var free = effects.FindIndex(static effect => !effect.Source.IsPlaying);
        if (free < 0)
        {
            free = effects.Count;
            effects.Add((0, SceneObject.AddComponent<AudioSource>()));
        }

        effects[free] = (id, effects[free].Source);
        return effects[free].Source;
    }
}
