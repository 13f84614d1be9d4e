using Ferrox.Net;

namespace CommonGameModule.User;

/// <summary>The names of the modules that a lobby keeps.</summary>
public sealed class ModuleNamesData : IResponseData
{
    public List<string> data = [];
}
