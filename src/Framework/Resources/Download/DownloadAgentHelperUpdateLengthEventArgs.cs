namespace Ferrox.Download;

/// <summary>Reports how many more bytes of the file have been received.</summary>
public sealed class DownloadAgentHelperUpdateLengthEventArgs : FerroxEventArgs
{
    private DownloadAgentHelperUpdateLengthEventArgs() { }

    public int DeltaLength { get; private set; }

    public static DownloadAgentHelperUpdateLengthEventArgs Create(int deltaLength) => deltaLength > 0
        ? new DownloadAgentHelperUpdateLengthEventArgs { DeltaLength = deltaLength }
        : throw new FerroxException("Create DownloadAgentHelperUpdateLengthEventArgs: Delta length is invalid.");

    public override void Clear() => DeltaLength = 0;
}
