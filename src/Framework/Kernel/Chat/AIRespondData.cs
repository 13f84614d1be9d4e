/*
 * Holds an answer as nested plain fields, where strings, the list and nested records start empty
 * rather than null, so a new object can be walked without null checks.
 */
namespace Ferrox;

/// <summary>The JSON data of a chat service's answer.</summary>
public sealed class AIRespondData
{
    public string id = "";
    /// <summary>
    /// The @ only lets a C# keyword serve as a name; reflection sees this field as "object".
    /// </summary>
    public string @object = "";
    public long created;
    public string model = "";
    public List<CompletionChoice> choices = [];
    public Usage usage = new();

    public sealed class CompletionChoice
    {
        public int index;
        public string finish_reason = "";
        public Message message = new();
    }

    public sealed class Message
    {
        public string role = "";
        public string content = "";
    }

    public sealed class Usage
    {
        public int completion_tokens;
        public int prompt_tokens;
        public int total_tokens;
    }
}
