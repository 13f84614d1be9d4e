namespace Pavik.Engine;

/// <summary>Lets templates set a private field; its template name is the field's name in Pascal case.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateFieldAttribute : Attribute;
