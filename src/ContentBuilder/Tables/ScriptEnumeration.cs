using System.Text.RegularExpressions;
using Jint.Native;
using Jint.Native.Object;

namespace Pavik.ContentBuilder;

/// <summary>Lets a table's script use an enumeration of the game. A member's name gives its number, and an unknown name is reported.</summary>
internal sealed partial class ScriptEnumeration : ObjectInstance
{
    private readonly SourceAsset table;
    private readonly string name;

    public ScriptEnumeration(Jint.Engine engine, SourceAsset table, Type enumeration)
        : base(engine)
    {
        this.table = table;
        name = enumeration.Name;
        foreach (var (member, number) in GameEnumerations.GetMembers(enumeration))
            FastSetDataProperty(member, number);
    }

    /// <exception cref="ContentException"/>
    public override JsValue Get(JsValue property, JsValue receiver)
        => HasOwnProperty(property) ? base.Get(property, receiver) : throw CreateException($"the game's {name} has no '{property}'");

    private ContentException CreateException(string text)
    {
        // The first position in the stack trace is the innermost call, which is the line with the mistake.
        var place = PositionRegex().Match(Engine.Advanced.StackTrace);
        var file = table.AdditionalFiles.FirstOrDefault(shared => shared.Path == place.Groups["file"].Value, table.File);
        return new ContentException(file, place.Success ? int.Parse(place.Groups["line"].Value) : 1, text);
    }

    [GeneratedRegex(@"(at |\()(?<file>[^()]+):(?<line>\d+):\d+\)?\s*$", RegexOptions.Multiline)]
    private static partial Regex PositionRegex();
}
