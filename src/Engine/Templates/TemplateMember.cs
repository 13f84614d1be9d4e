using System.Reflection;

namespace Pavik.Engine;

/// <summary>One field that a template can set.</summary>
public sealed record TemplateMember(string Name, FieldInfo Field, TemplateValueKind Kind)
{
    public Type Type => Field.FieldType;
}
