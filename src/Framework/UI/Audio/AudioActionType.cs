namespace Ferrox;

/// <summary>How a sound begins, goes on and ends.</summary>
public enum AudioActionType
{
    Once = 1,

    /// <summary>Without an end, and silent at once when it is stopped.</summary>
    Loop = 2,

    /// <summary>Plays once; fades in, and out again before its end or when it is stopped.</summary>
    Fade = 3,

    /// <summary>As <see cref="Fade"/>, but goes on from the start; an end beyond that of the clip leaves out the fades in between.</summary>
    LoopFade = 4,
}
