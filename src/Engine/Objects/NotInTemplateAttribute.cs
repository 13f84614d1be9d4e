namespace Pavik.Engine;

/// <summary>Keeps a public field out of templates and clones: it is state of a run, not a setting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotInTemplateAttribute : Attribute;
