namespace Ferrox;

/// <summary>When a patch run calls back.</summary>
public enum PatchProcess
{
    /// <summary>As soon as the download has started.</summary>
    V1,

    /// <summary>When the new content is in use.</summary>
    V2,
}
