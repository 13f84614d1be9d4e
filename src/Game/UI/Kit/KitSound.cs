namespace Proj_pavik;

/// <summary>Plays the sounds that buttons and windows make by themselves.</summary>
internal static class KitSound
{
    /// <summary>Plays a sound. Does nothing until the table of sounds is loaded, because the framework may show a window before that.</summary>
    public static AudioSource? Play(AudioDefine sound) => MyAudioInfoDictionary.isInit || MyAudioInfoDictionary.IsTempInit ? AutoSound.PlaySound(sound) : null;
}
