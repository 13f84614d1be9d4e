namespace Ferrox;

/// <summary>What a chat service is sent, as JSON.</summary>
public sealed class AIPostData
{
    public List<MessagesData> messages = [];

    public sealed class MessagesData
    {
        public string role = "";
        public string content = "";
    }
}
