namespace Ferrox;

/// <summary>A conversation with a chat service. No such service is connected, so questions get no answer.</summary>
public sealed class AIChat : IDisposable
{
    private readonly Dictionary<int, AIChatRequest> pendingRequests = [];

    public void Ask(string question, Action<string> callback) { }

    public void Dispose()
    {
        foreach (var request in pendingRequests.Values)
            request.Dispose();
        pendingRequests.Clear();
    }
}
