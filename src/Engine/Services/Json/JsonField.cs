using System.Text;
using System.Text.Json;

namespace Pavik.Engine;

/// <summary>One field of a record as a member of a JSON object.</summary>
internal abstract class JsonField<TRecord>(string name)
{
    public string Name { get; } = name;

    public byte[] Utf8Name { get; } = Encoding.UTF8.GetBytes(name);

    public abstract void Read(ref Utf8JsonReader reader, ref TRecord record);

    public abstract void Write(ref TRecord record, JsonWriter writer);
}
