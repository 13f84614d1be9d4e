namespace VexaSDK;

/// <summary>When a button for rewarded videos is there.</summary>
public enum BtnShowType
{
    /// <summary>Once a screen asks for it and a video is ready.</summary>
    Condition = 0,

    /// <summary>Always; it can be used while a video is ready.</summary>
    SingleShow = 1,

    /// <summary>As <see cref="SingleShow"/>, and offered anew after each video.</summary>
    MultipleShow = 2,
}
