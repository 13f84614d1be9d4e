using Ferrox.Net;

namespace CommonGameModule.User;

/// <summary>An answer with the names of the modules that a lobby stores.</summary>
public sealed class ModuleNamesData : IResponseData
{
    public List<string> data = [];
}
