namespace Ferrox.Net;

/// <summary>Accepts what a request is about to send, beside what <see cref="HttpManager"/> accepts anyway.</summary>
public interface IProtocolVerify
{
    bool VerifyProtocolByRequestData(int protocolId, IRequesData? data);
}
