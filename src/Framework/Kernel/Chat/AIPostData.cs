namespace Ferrox;

/// <summary>The JSON data of a request to a chat service.</summary>
public sealed class AIPostData
{
    public List<MessagesData> messages = [];

    public sealed class MessagesData
    {
        public string role = "";
        public string content = "";
    }
}
