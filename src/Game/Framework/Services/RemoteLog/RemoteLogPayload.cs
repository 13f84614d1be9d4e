namespace Ferrox;

/// <summary>A post that is sent until the service takes it.</summary>
internal sealed class RemoteLogPayload(byte[] body)
{
    public byte[] Body { get; } = body;

    /// <summary>How often the service has answered that it does not want it.</summary>
    public int Rejections { get; set; }
}
