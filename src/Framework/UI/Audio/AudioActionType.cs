namespace Ferrox;

/// <summary>How a sound is played: once or in a loop, with or without fades.</summary>
public enum AudioActionType
{
    Once = 1,

    /// <summary>Plays in a loop. When it is stopped, it ends without a fade.</summary>
    Loop = 2,

    /// <summary>Plays once; fades in, and out again before its end or when it is stopped.</summary>
    Fade = 3,

    /// <summary>As <see cref="Fade"/>, but in a loop. If EndTime is a second or more after the clip's end, no fades separate the rounds.</summary>
    LoopFade = 4,
}
