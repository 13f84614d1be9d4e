namespace Pavik.Engine;

/// <summary>One component of a template as its file describes it.</summary>
internal sealed record ComponentPlan(Type Type, int LineNumber, bool? IsEnabled, IReadOnlyList<PlannedField> Fields);
