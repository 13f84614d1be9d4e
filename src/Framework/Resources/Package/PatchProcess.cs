namespace Ferrox;

/// <summary>When <see cref="PatchManager"/> calls the callback of an update.</summary>
public enum PatchProcess
{
    /// <summary>The callback is called as soon as the download has started.</summary>
    V1,

    /// <summary>The callback is called when the new content is in use.</summary>
    V2,
}
