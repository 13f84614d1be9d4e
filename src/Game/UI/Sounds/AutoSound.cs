using System.Collections;

namespace Proj_pavik;

/// <summary>Plays a sound when its object is shown. Its static methods play any sound by its id in the table of sounds.</summary>
public sealed class AutoSound : Component
{
    private const int LoopingType = 2;

    public AudioDefine audioEnum;
    public bool AutoPlay = true;

    /// <summary>The delay before the sound, in scaled seconds.</summary>
    public float delay;

    private AudioSource? loopingSource;

    /// <summary>Plays a sound once, and returns its source; null if no sound has this id, or the same one has just begun.</summary>
    public static AudioSource? PlaySound(int id, float pitch = 1)
    {
        var source = MyAudioInfoDictionary.GetParam(id) is { } row ? Play(row, loops: false) : null;
        source?.Pitch = pitch;
        return source;
    }

    public static AudioSource? PlaySound(AudioDefine id) => PlaySound((int)id);

    /// <summary>Plays the component's own sound. If it repeats, this ends the earlier one. While a battle is being prepared, nothing is played.</summary>
    public void PlaySoundWithLoopCheck()
    {
        StopAudio();
        if (GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle) || MyAudioInfoDictionary.GetParam((int)audioEnum) is not { } row)
            return;
        var loops = row.Ptype == LoopingType;
        var source = Play(row, loops);
        if (loops)
            loopingSource = source;
    }

    /// <summary>Ends the component's sound, if it repeats.</summary>
    public void StopAudio()
    {
        if (loopingSource.IsAlive())
            MyAudioManager.Instance.ReleaseAudioSource(loopingSource);
        loopingSource = null;
    }

    protected override void OnEnabled()
    {
        if (AutoPlay && delay > 0)
            StartRoutine(PlayLater());
        else if (AutoPlay)
            PlaySoundWithLoopCheck();
    }

    protected override void OnDisabled() => StopAudio();

    private static AudioSource? Play(MyAudioInfo row, bool loops) => MyAudioManager.Instance.SoundPlay(row.ResPath, 0, row.Vol, loops);

    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(delay);
        PlaySoundWithLoopCheck();
    }
}
