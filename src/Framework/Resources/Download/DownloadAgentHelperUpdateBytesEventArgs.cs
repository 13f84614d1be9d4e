namespace Ferrox.Download;

/// <summary>Reports that a download helper has received a piece of the file.</summary>
public sealed class DownloadAgentHelperUpdateBytesEventArgs : FerroxEventArgs
{
    private byte[] bytes = [];

    private DownloadAgentHelperUpdateBytesEventArgs() { }

    /// <summary>The index in the bytes at which the new piece begins.</summary>
    public int Offset { get; private set; }

    public int Length { get; private set; }

    public static DownloadAgentHelperUpdateBytesEventArgs Create(byte[] bytes, int offset, int length)
    {
        if (bytes is null)
            throw new FerroxException("Create DownloadAgentHelperUpdateBytesEventArgs: Bytes is invalid.");
        if (offset < 0 || offset >= bytes.Length)
            throw new FerroxException("Create DownloadAgentHelperUpdateBytesEventArgs: Offset is invalid.");
        if (length < 1 || length > bytes.Length - offset)
            throw new FerroxException("Create DownloadAgentHelperUpdateBytesEventArgs: Length is invalid.");
        return new DownloadAgentHelperUpdateBytesEventArgs { bytes = bytes, Offset = offset, Length = length };
    }

    /// <summary>Returns the received bytes. They may only be used during the event, because the array is not a copy.</summary>
    public byte[] GetBytes() => bytes;

    public override void Clear()
    {
        bytes = [];
        Offset = 0;
        Length = 0;
    }
}
