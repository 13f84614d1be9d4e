namespace Ferrox.Download;

/// <summary>The base class of download helpers. Each is a component on an object of its own, which outlives scenes.</summary>
public abstract class DownloadAgentHelperBase : Component, IDownloadAgentHelper
{
    /// <summary>The HTTP status with which a server answers if it does not have the requested part of the file.</summary>
    protected const int RangeNotSatisfiableErrorCode = 416;

    public abstract event EventHandler<DownloadAgentHelperUpdateBytesEventArgs>? DownloadAgentHelperUpdateBytes;

    public abstract event EventHandler<DownloadAgentHelperUpdateLengthEventArgs>? DownloadAgentHelperUpdateLength;

    public abstract event EventHandler<DownloadAgentHelperCompleteEventArgs>? DownloadAgentHelperComplete;

    public abstract event EventHandler<DownloadAgentHelperErrorEventArgs>? DownloadAgentHelperError;

    public abstract void Download(string downloadUri, object? userData);

    public abstract void Download(string downloadUri, int fromPosition, object? userData);

    public abstract void Download(string downloadUri, int fromPosition, int toPosition, object? userData);

    public abstract void Reset();

    public abstract void Shutdown();

    protected override void OnCreated() => Runtime.Current.Scenes.KeepAlive(SceneObject);
}
