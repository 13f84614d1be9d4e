using System.Text.Json;

namespace Ferrox;

/// <summary>Manages music and sounds: their table, the volumes that the player has set, and the nodes that play them.</summary>
/// <remarks>
/// Unless a sound gets another place, it plays below one object, which outlives scenes.
/// Callers play sounds through <see cref="UIAudioManager"/> and <see cref="SceneAudioManager"/>.
/// </remarks>
public sealed class AudioManager
{
    private const string OnceAudioFolder = "audio/once";
    private const int MaxNodeId = 9999;

    private readonly Dictionary<int, AudioCompositeBase> nodes = [];
    private readonly Dictionary<int, string> nativePaths = [];
    private readonly Dictionary<string, float> onceAudioDurations = [];
    private ConfigTable<int, AudioData>? table;
    private SceneObject? root;
    private AudioListener? listener;

    public static AudioManager Instance => PerGame<AudioManager>.Instance;

    /// <summary>Reads the sound table, unless it is already loaded. Without the configuration, no sound can be played.</summary>
    public void InitAudioManager()
    {
        if (table is not null)
            return;
        var read = CreateTable();
        read.Load();
        if (read.IsLoaded)
            UseTable(read);
    }

    /// <summary>Uses these rows in place of those of the table.</summary>
    public void InitAudioManager(List<AudioData> rows)
    {
        var given = CreateTable();
        given.ReplaceRows(rows.ToDictionary(static row => row.id, AudioData? (row) => row));
        UseTable(given);
    }

    /// <summary>The row of a sound; null for an unknown id.</summary>
    public AudioData? GetAudioData(int id) => table?.TryGet(id, out var row) == true ? row : null;

    /// <summary>The path of a sound that the platform plays itself; empty for all other sounds.</summary>
    public string GetAndroidAudioID(int id) => nativePaths.GetValueOrDefault(id, "");

    /// <summary>The length of a short sound in seconds; 0 if it is not listed.</summary>
    public float GetOnceAudioDuration(string resPath)
    {
        if (nativePaths.Count == 0)
            CLog.Error("isUseOnceAudio is false，should not be here OnceAudioName=" + resPath);
        else if (!onceAudioDurations.ContainsKey(resPath))
            CLog.Warning("OnceAudioName not exist name==" + resPath);
        return onceAudioDurations.GetValueOrDefault(resPath);
    }

    /// <param name="volume">The volume from 0 to 1. It is saved with the user's settings.</param>
    public void SetMusicGameVolume(VoiceType voiceType, float volume)
    {
        if (voiceType == VoiceType.Sound)
            GlobalData.SoundGameVolume = volume;
        else if (voiceType == VoiceType.Music)
            GlobalData.MusicGameVolume = volume;
        MsgDispatcher.SendMessage(GlobalEventType.GlobalVolumeChange, voiceType, volume);
    }

    public void SetGameVolume(float volume)
    {
        SetMusicGameVolume(VoiceType.Music, volume);
        SetMusicGameVolume(VoiceType.Sound, volume);
    }

    /// <summary>Creates a node; null for an unknown kind.</summary>
    /// <param name="parent">The object to which the node belongs; null for sounds that outlive the scene.</param>
    public AudioCompositeBase? CreateNode(AudioCompositeType type, SceneObject? parent = null)
    {
        parent ??= EnsureAudioRoot();
        var id = Utils.RandomId(1, MaxNodeId + 1, [.. nodes.Keys]);
        AudioCompositeBase? made = type switch
        {
            AudioCompositeType.Parallel => new AudioParallel(parent, id),
            AudioCompositeType.Sequence => new AudioSequence(parent, id),
            AudioCompositeType.Single => new AudioSingle(parent, id),
            _ => null,
        };
        if (made is not null)
            nodes[id] = made;
        return made;
    }

    /// <summary>Ends the node's sounds and the node itself.</summary>
    public void DestroyNode(int id)
    {
        if (!nodes.Remove(id, out var node))
            return;
        node.Stop();
        node.Destroy();
    }

    /// <summary>Ends all nodes and forgets the table.</summary>
    public void ClearNode()
    {
        foreach (var id in nodes.Keys.ToArray())
            DestroyNode(id);
        table = null;
    }

    /// <summary>Moves the audio listener to the interface. For sounds of the scene, it stays where it is.</summary>
    public void MoveAudioListen(AudioMode mode)
    {
        if (!listener.IsAlive())
            listener = new SceneObject(nameof(AudioListener)).AddComponent<AudioListener>();
        if (mode == AudioMode.A2D && FerroxEntry.HaveModule<UIModule>()?.UICamera is { } camera && camera.IsAlive())
            listener.Transform.SetParent(camera.Transform, keepWorld: false);
    }

    /// <summary>Ends all sounds and clears the manager for the next game.</summary>
    public void Destroy()
    {
        SDKToolManager.Instance.End();
        ClearNode();
        GlobalEngineAPI.Destroy(root);
        if (listener.IsAlive())
            listener.SceneObject.Destroy();
        UIAudioManager.Instance.Destroy();
    }

    private static ConfigTable<int, AudioData> CreateTable() => new(LogTAG.Audio, "AudioConfig", "音效表", "设置音频数据");

    private static string FindNativePath(string resPath)
    {
        var path = GameContent.GetFilePath(resPath);
        CLog.AudioLog("SDK加载音频路径：" + path);
        return path;
    }

    private void UseTable(ConfigTable<int, AudioData> read)
    {
        table = read;
        PrepareNativeSounds([.. read.Rows.Where(static row => row.ResPath.Contains(OnceAudioFolder, StringComparison.OrdinalIgnoreCase))]);
        EnsureAudioRoot();
    }

    private void PrepareNativeSounds(List<AudioData> sounds)
    {
        onceAudioDurations.Clear();
        nativePaths.Clear();
        if (sounds.Count > 0)
            LoadOnceAudioDurations();
        foreach (var sound in sounds)
            nativePaths[sound.id] = FindNativePath(sound.ResPath);
        SDKToolManager.Instance.PreloadEffect(string.Concat(sounds.Select(sound => nativePaths[sound.id] + ",")));
    }

    private void LoadOnceAudioDurations()
    {
        CLog.AudioLog("检测到音频表中使用了OnceAudio音频开启OnceAudio配置加载");
        try
        {
            ConfigRead.readOnceAudioConfig(onceAudioDurations);
        }
        catch (Exception failure) when (failure is JsonException or FormatException)
        {
            CLog.Error($"The game cannot read the rest of OnceAudioConfig, so the sounds listed there end as soon as they begin: {failure.Message}");
        }
    }

    private SceneObject EnsureAudioRoot()
    {
        if (root.IsAlive())
            return root;
        root = new SceneObject("AudioRoot");
        Runtime.Current.Scenes.KeepAlive(root);
        GameLifetime.DestroyAtEnd(root);
        MoveAudioListen(AudioMode.A2D);
        return root;
    }
}
