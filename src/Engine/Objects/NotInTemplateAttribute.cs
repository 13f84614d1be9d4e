namespace Pavik.Engine;

/// <summary>Marks a public field that templates cannot set and clones do not copy, because it is not a setting but changes while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotInTemplateAttribute : Attribute;
