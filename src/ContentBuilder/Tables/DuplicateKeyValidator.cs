using Acornima;
using Acornima.Ast;

namespace Pavik.ContentBuilder;

/// <summary>Refuses a script in which an object has the same key twice, because the second value would silently replace the first.</summary>
internal sealed class DuplicateKeyValidator(SourceFile file) : AstVisitor
{
    /// <exception cref="ContentException"/>
    public static void Validate(SourceFile file, Node script) => new DuplicateKeyValidator(file).Visit(script);

    protected override object? VisitObjectExpression(ObjectExpression record)
    {
        var lines = new Dictionary<string, int>();
        foreach (var member in record.Properties.OfType<ObjectProperty>())
        {
            if (member is not { Computed: false, Kind: PropertyKind.Init })
                continue;
            var name = GetKeyName(member.Key);
            var line = member.Location.Start.Line;
            if (!lines.TryAdd(name, line))
                throw new ContentException(file, line, $"'{name}' already has a value in this object, in line {lines[name]}");
        }

        return base.VisitObjectExpression(record);
    }

    private static string GetKeyName(Expression key) => key is Identifier name ? name.Name : $"{((Literal)key).Value}";
}
