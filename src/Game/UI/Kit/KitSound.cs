namespace Proj_pavik;

/// <summary>What the kit's parts say by themselves.</summary>
internal static class KitSound
{
    /// <summary>Silent until the game has its sounds: the framework may ask a question before that.</summary>
    public static AudioSource? Play(AudioDefine sound) => MyAudioInfoDictionary.isInit || MyAudioInfoDictionary.IsTempInit ? AutoSound.PlaySound(sound) : null;
}
