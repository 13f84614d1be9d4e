using System.Text.RegularExpressions;
using Jint.Native;
using Jint.Native.Object;

namespace Pavik.ContentBuilder;

/// <summary>An enumeration as a table's script sees it: a member's name gives its number, and any other name ends the script.</summary>
internal sealed partial class ScriptEnumeration : ObjectInstance
{
    private readonly SourceAsset table;
    private readonly string name;

    public ScriptEnumeration(Jint.Engine engine, SourceAsset table, Type enumeration)
        : base(engine)
    {
        (this.table, name) = (table, enumeration.Name);
        foreach (var (member, number) in GameEnumerations.MembersOf(enumeration))
            FastSetDataProperty(member, number);
    }

    /// <exception cref="ContentException"/>
    public override JsValue Get(JsValue property, JsValue receiver)
        => HasOwnProperty(property) ? base.Get(property, receiver) : throw Refuse($"the game's {name} has no '{property}'");

    private ContentException Refuse(string text)
    {
        // The first place is the innermost.
        var place = Places().Match(Engine.Advanced.StackTrace);
        var file = table.Parts.FirstOrDefault(shared => shared.Path == place.Groups["file"].Value, table.File);
        return new ContentException(file, place.Success ? int.Parse(place.Groups["line"].Value) : 1, text);
    }

    [GeneratedRegex(@"(at |\()(?<file>[^()]+):(?<line>\d+):\d+\)?\s*$", RegexOptions.Multiline)]
    private static partial Regex Places();
}
