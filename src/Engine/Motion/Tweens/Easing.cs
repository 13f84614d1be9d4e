namespace Pavik.Engine;

/// <summary>How a change is spread over its time. After linear, every kind stands as in, out and in-out, in this order.</summary>
public enum Easing
{
    Linear,
    SineIn,
    SineOut,
    SineInOut,
    QuadIn,

    /// <summary>What tweens use unless told otherwise.</summary>
    QuadOut,
    QuadInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuartIn,
    QuartOut,
    QuartInOut,
    QuintIn,
    QuintOut,
    QuintInOut,
    ExpoIn,
    ExpoOut,
    ExpoInOut,
    CircIn,
    CircOut,
    CircInOut,

    /// <summary>Draws back first.</summary>
    BackIn,

    /// <summary>Overshoots its end.</summary>
    BackOut,
    BackInOut,
    ElasticIn,
    ElasticOut,
    ElasticInOut,
    BounceIn,
    BounceOut,
    BounceInOut,
}
