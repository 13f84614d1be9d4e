namespace Pavik.Engine;

/// <summary>Marks a plain class whose fields are written inside a template and copied with it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TemplateRecordAttribute : Attribute;
