using Acornima;
using Acornima.Ast;

namespace Pavik.ContentBuilder;

/// <summary>Refuses a script in which an object has the same key twice, because the second value would silently replace the first.</summary>
internal sealed class RepeatedKeys(SourceFile file) : AstVisitor
{
    /// <exception cref="ContentException"/>
    public static void Refuse(SourceFile file, Node script) => new RepeatedKeys(file).Visit(script);

    protected override object? VisitObjectExpression(ObjectExpression record)
    {
        var lines = new Dictionary<string, int>();
        foreach (var member in record.Properties.OfType<ObjectProperty>())
            if (member is { Computed: false, Kind: PropertyKind.Init } && !lines.TryAdd(NameOf(member.Key), member.Location.Start.Line))
                throw new ContentException(file, member.Location.Start.Line, $"'{NameOf(member.Key)}' has a value in this object already, in line {lines[NameOf(member.Key)]}");
        return base.VisitObjectExpression(record);
    }

    private static string NameOf(Expression key) => key is Identifier name ? name.Name : $"{((Literal)key).Value}";
}
