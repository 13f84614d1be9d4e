namespace Ferrox.Net;

/// <summary>Lets a game allow requests whose data <see cref="HttpManager"/> would refuse by its own rules.</summary>
public interface IProtocolVerify
{
    bool VerifyProtocolByRequestData(int protocolId, IRequesData? data);
}
