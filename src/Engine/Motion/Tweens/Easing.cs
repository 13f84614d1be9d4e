namespace Pavik.Engine;

/// <summary>How the speed of a tween changes over its duration. After Linear, each kind has three forms, in this order: In, Out and InOut.</summary>
public enum Easing
{
    Linear,
    SineIn,
    SineOut,
    SineInOut,
    QuadIn,

    /// <summary>The easing that tweens use unless told otherwise.</summary>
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

    /// <summary>First moves back a little.</summary>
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
