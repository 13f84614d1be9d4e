namespace Ferrox.Download;

/// <summary>How far a download has come.</summary>
public enum DownloadTaskStatus : byte
{
    Todo,
    Doing,
    Done,
    Error,
}
